import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RawDatapointsActions, selectRawDatapoints } from '@/features/device/device-data/public';

/** Loads what the datapoints of these sensors are called, once for all widgets. */
export const useRawDatapoints = (deviceIds: readonly number[]): void => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { request, deviceIdList } = useAppSelector(selectRawDatapoints);
  const known = new Set(deviceIdList);
  const isKnown = request?.slug === slug && deviceIds.every(id => known.has(id));
  useEffect(() => {
    if (slug && deviceIds.length > 0 && !isKnown) dispatch(RawDatapointsActions.fetchRawDatapoints(slug, deviceIds));
  }, [dispatch, slug, deviceIds, isKnown]);
};
