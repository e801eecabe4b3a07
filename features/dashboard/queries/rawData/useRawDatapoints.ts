// What the datapoints of the queried sensors are called. The analysis keeps those of its own sensors in the same slice.
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  selectRawDatapoints,
  type DeviceDatapoints,
  RawDatapointsActions,
  type RawDatapointsState,
  RawDeviceDatapointsStatus as Status,
} from '@/features/device/records/public';
import { Openings } from '../useAnswer';

const isAbout = ({ request, deviceIdList }: RawDatapointsState, slug: string, deviceIds: readonly number[]) => {
  const known = new Set(deviceIdList);
  return request?.slug === slug && deviceIds.every(id => known.has(id));
};

/**
 * Loads the names of the datapoints once for all widgets. Loads them again after a failure, or when another screen has
 * put other names into the slice.
 */
export const useRawDatapoints = (deviceIds: readonly number[]): void => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const isFocused = useIsFocused();
  const openings = useContext(Openings);
  const latest = useAppSelector(selectRawDatapoints);
  const isKnown = isAbout(latest, slug, deviceIds);
  const hasFailed = useLatestRef(latest.status === Status.ERROR);
  useEffect(() => {
    if (isFocused && slug && deviceIds.length > 0 && (!isKnown || hasFailed.current))
      dispatch(RawDatapointsActions.fetchRawDatapoints(slug, deviceIds));
  }, [dispatch, isFocused, slug, deviceIds, isKnown, openings, hasFailed]);
};

/** Missing until they have been asked for; empty when they could not be loaded. */
export const useDatapointNames = (
  slug: string,
  deviceIds: readonly number[],
): readonly DeviceDatapoints[] | undefined => {
  const latest = useAppSelector(selectRawDatapoints);
  const { status, datapointsList } = latest;
  const [names, keep] = useState<readonly DeviceDatapoints[]>();
  const isLoaded = status === Status.READY || (status === Status.ERROR && !names);
  if (isLoaded && datapointsList !== names && isAbout(latest, slug, deviceIds)) keep(datapointsList);
  return names;
};
