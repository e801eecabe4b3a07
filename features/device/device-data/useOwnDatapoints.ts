import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import type { FetchStatus } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { datapointActions } from './datapoints/actions';
import { selectDatapoints } from './selectors';

interface SharedSlice {
  status: FetchStatus;
  requestedDeviceId?: number | string;
}

/** Several screens fill the same slices: for another sensor they count as not loaded. */
export const statusFor = ({ status, requestedDeviceId }: SharedSlice, deviceId: number | string): FetchStatus =>
  String(requestedDeviceId) === String(deviceId) ? status : 'INIT';

/** Loads the sensor's datapoints, and again once the screen is back in front and another one has taken their place. */
export const useOwnDatapoints = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isFocused = useIsFocused();
  const datapoints = useAppSelector(selectDatapoints);
  const status = statusFor(datapoints, deviceId);
  const load = useCallback(() => {
    if (slug) dispatch(datapointActions.fetchDatapoints({ slug, deviceId }));
  }, [dispatch, slug, deviceId]);
  useEffect(() => {
    if (isFocused && status === 'INIT') load();
  }, [isFocused, status, load]);
  return { datapoints, status, load };
};
