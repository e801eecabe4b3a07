// Keeps the store on the sensor that the screen is opened for.
import { useEffect, useState } from 'react';
import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { usePreviousState } from '@/components/hooks/usePreviousState';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions } from '@/features/device/assets/public';
import {
  DeviceProfileDownloadActions,
  deviceDetailsActions,
  selectDeviceDetails,
} from '@/features/device/records/public';

/** Says whether the store has turned to this sensor: what is drawn before would read the last one's record and profile. */
export const useDetails = (deviceId: number | string): boolean => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(state => selectDeviceDetails(state).status);
  const shownId = useAppSelector(state => selectDeviceDetails(state).deviceId);
  // An alarm or a link may lead from one sensor to another without closing the screen:
  // the next one must not be taken for the owner of the last one's profile.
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
  // Each edit empties the store for a moment, which must not close the tabs.
  const [turnedTo, setTurnedTo] = useState(shownId);
  if (shownId === deviceId && turnedTo !== deviceId) setTurnedTo(deviceId);
  return turnedTo === deviceId;
};

/** The sensor could not be read: no tab would ever fill. */
export const useUnreadDetails = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const hasFailed = useAppSelector(state => selectDeviceDetails(state).status === 'ERROR');
  const ask = () => slug && dispatch(deviceDetailsActions.fetchDeviceDetails(slug, deviceId));
  useAskedAgain(hasFailed, ask);
  return { hasFailed, ask };
};

/** The sensor belongs to the organisation that was left. */
export const useLeaveWithOrganisation = (leave: () => void) => {
  const { slug } = useSlugContext();
  const former = usePreviousState(slug);
  const hasChanged = Boolean(former && slug && former !== slug);
  const latest = useLatestRef(leave);
  useEffect(() => {
    if (hasChanged) latest.current();
  }, [hasChanged, latest]);
};

/** Back from a linked sensor, the asset list shows its neighbours. */
export const useListAtSensor = (isLinked: boolean) => {
  const dispatch = useAppDispatch();
  const path = useAppSelector(state => selectDeviceDetails(state).device?.fq_dg_path);
  useEffect(() => {
    if (isLinked && path) dispatch(MergedAssetListActions.assetListSetCurrentFQDGPath(path));
  }, [dispatch, isLinked, path]);
};
