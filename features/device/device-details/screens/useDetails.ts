// Keeps the store on the sensor that the screen is opened for.
import { useEffect, useState } from 'react';
import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions } from '@/features/device/assets/public';
import {
  DeviceProfileDownloadActions,
  deviceDetailsActions,
  selectDeviceDetails,
} from '@/features/device/records/public';

/**
 * Loads the sensor's record. Returns false until the store holds this sensor: before that, the tabs would read the
 * record and profile of the last one.
 */
export const useDetails = (deviceId: number | string): boolean => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(state => selectDeviceDetails(state).status);
  const shownId = useAppSelector(state => selectDeviceDetails(state).deviceId);
  // Runs for every new sensor, not only when the screen closes: a link may lead from one sensor to the next, which must
  // not get the last one's profile.
  useEffect(
    () => () => {
      dispatch(deviceDetailsActions.resetDeviceDetails());
      dispatch(DeviceProfileDownloadActions.resetDeviceProfileDownloadState());
    },
    [dispatch, deviceId],
  );
  useEffect(() => {
    if (slug && (status === 'INIT' || shownId !== deviceId))
      dispatch(deviceDetailsActions.fetchDeviceDetails(slug, deviceId));
  }, [dispatch, slug, deviceId, status, shownId]);
  // Each edit empties the record for a moment. Remember which sensor was shown, so that the tabs stay open.
  const [turnedTo, setTurnedTo] = useState(shownId);
  if (shownId === deviceId && turnedTo !== deviceId) setTurnedTo(deviceId);
  return turnedTo === deviceId;
};

/**
 * Whether the sensor's record could not be read, and a function that asks for it again. Whoever comes back to the screen
 * or was offline finds what others have changed meanwhile.
 */
export const useUnreadDetails = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(state => {
    const details = selectDeviceDetails(state);
    return details.deviceId === deviceId ? details.status : 'INIT';
  });
  const hasFailed = status === 'ERROR';
  const ask = () => {
    if (slug) dispatch(deviceDetailsActions.fetchDeviceDetails(slug, deviceId));
  };
  const askAnew = () => {
    if (hasFailed) ask();
    else if (slug) dispatch(reloading(deviceDetailsActions.fetchDeviceDetails(slug, deviceId)));
  };
  useAskedAgain(status === 'SUCCESS' || hasFailed, askAnew);
  useReadAgain(askAnew, useSafeIsFocused());
  return { hasFailed, ask };
};

/** Opens the asset list at the sensor's group when a link has led here, so that "back" shows its neighbours. */
export const useListAtSensor = (isLinked: boolean) => {
  const dispatch = useAppDispatch();
  const path = useAppSelector(state => selectDeviceDetails(state).device?.fq_dg_path);
  useEffect(() => {
    // "None" is no group.
    if (isLinked && path && path !== 'None') dispatch(MergedAssetListActions.assetListSetCurrentFQDGPath(path));
  }, [dispatch, isLinked, path]);
};
