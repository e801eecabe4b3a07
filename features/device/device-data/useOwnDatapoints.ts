import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { datapointActions, selectDatapoints } from '@/features/device/records/public';

/** Loads the sensor's datapoints, and again once the screen is back in front and another one has taken their place. */
export const useOwnDatapoints = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isFocused = useIsFocused();
  const datapoints = useAppSelector(selectDatapoints);
  // Several screens fill the slice: for another sensor it counts as not loaded.
  const status = String(datapoints.requestedDeviceId) === String(deviceId) ? datapoints.status : 'INIT';
  const load = useCallback(() => {
    if (slug) dispatch(datapointActions.fetchDatapoints({ slug, deviceId }));
  }, [dispatch, slug, deviceId]);
  useEffect(() => {
    if (isFocused && status === 'INIT') load();
  }, [isFocused, status, load]);
  return { datapoints, status, load };
};
