/*
 * Brings together the readings of a raw data widget, the names of its datapoints and the names of
 * its sensors. Only the readings go through `useAnswer`; the series are put together in a memo, so
 * names that arrive later don't cause another request.
 */
import { useCallback, useMemo } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAnswer, type WidgetQueryOutput } from '../useAnswer';
import { type DeviceReadings, fetchDeviceData, seriesOf } from './fetch';
import type { RawDataSeries, RawDataWidgetQuery } from './types';
import { useQueriedSensors } from './useQueriedSensors';
import { useDatapointNames } from './useRawDatapoints';

const nothingFound = 'No Data Found for Selected Criteria';

type Series = WidgetQueryOutput<RawDataSeries[]>;

/**
 * Aggregating throws on an unknown function or span. Caught here, that becomes the error of this
 * widget instead of breaking its rendering.
 */
const outcomeOf = (
  readings: readonly DeviceReadings[],
  toSeries: (device: DeviceReadings) => RawDataSeries[],
): Series => {
  try {
    const resultSet = readings.flatMap(toSeries);
    return { isLoading: false, resultSet, error: resultSet.length === 0 ? nothingFound : undefined };
  } catch (error) {
    return { isLoading: false, error };
  }
};

/** Readings are asked for once; the names of datapoints and sensors join them as they come. */
export const useRawDataQuery = (query: RawDataWidgetQuery | undefined, slug: string): Series => {
  const deviceIds = useMemo(() => query?.data?.devices?.map(({ deviceId }) => deviceId) ?? [], [query]);
  const names = useDatapointNames(slug, deviceIds);
  const devices = useQueriedSensors(deviceIds);
  const ask = useCallback(async () => {
    try {
      // The `await` is needed: a promise returned without it would reject outside this `try` and
      // go unreported.
      return await fetchDeviceData(slug, query ?? {});
    } catch (error) {
      VTBugsnag.notify('Error in fetching device data for raw data query', error);
      throw error;
    }
  }, [slug, query]);
  const {
    resultSet: readings,
    isLoading,
    error,
    retry,
  } = useAnswer(slug && query?.type === 'device' ? ask : undefined);
  return useMemo(() => {
    // A failure comes before the check for names, so the widget doesn't go on loading when its
    // readings can't come.
    if (error) return { isLoading, error, retry };
    // Nobody loads names for a widget without sensors.
    if (!readings || (!names && readings.length > 0)) return { isLoading: true };
    // Names that could not be loaded are an empty list, so the series still appear, only without
    // their datapoints.
    return outcomeOf(readings, device => seriesOf(device, names ?? [], devices));
  }, [readings, isLoading, error, retry, names, devices]);
};
