// Keeps the store's one list of datapoints, and what they reported last, on the sensor of the tab.
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  datapointActions,
  DeviceHistoricalDataFetchActions,
  lastReadingOnly,
  latestStatusOf,
  selectHistoricalData,
} from '@/features/device/records/public';
import { useOwnDatapoints } from '../useOwnDatapoints';
import { type DatapointGroup, filterDatapointsByDPGroup } from './groups';

const useForgetting = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  useEffect(
    () => () => {
      dispatch(datapointActions.resetData());
      dispatch(datapointActions.resetDatapoints());
      dispatch(DeviceHistoricalDataFetchActions.resetHistoricalData());
    },
    [dispatch, slug, deviceId],
  );
};

export const useDatapointLists = (deviceId: number | string, selection: readonly DatapointGroup[]) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isFocused = useIsFocused();
  const { datapoints, status, load } = useOwnDatapoints(deviceId);
  const latest = useAppSelector(selectHistoricalData);
  const { datapointConfigs } = datapoints;
  const isLoaded = status === 'SUCCESS';
  const latestStatus = latestStatusOf(latest, deviceId);
  const isTaken = latest.status !== 'INIT' && latestStatus === 'INIT';
  useForgetting(deviceId);

  const loadLatest = useCallback(() => {
    if (!slug || !isLoaded) return;
    const dpids = filterDatapointsByDPGroup(datapointConfigs, selection).map(({ dpid }) => dpid);
    dispatch(DeviceHistoricalDataFetchActions.fetchHistoricalData({ ...lastReadingOnly, deviceId, slug, dpids }));
  }, [dispatch, slug, deviceId, isLoaded, datapointConfigs, selection]);
  useEffect(loadLatest, [loadLatest]);
  useEffect(() => {
    if (isFocused && isTaken) loadLatest();
    // Only what another screen did to the slice counts here: every other change has asked already.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [isFocused, isTaken]);

  // The cloud may refuse an empty list. Where nothing is shown, nothing is missing.
  const isNoneShown = isLoaded && filterDatapointsByDPGroup(datapointConfigs, selection).length === 0;
  return {
    status,
    latestStatus: isNoneShown ? 'SUCCESS' : latestStatus,
    datapoints,
    latest: latest.historicalConfigs.data,
    load,
  };
};
