// Reads the values behind the chart: only those of the newest choice count.
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSecondTries } from '@/components/hooks/useSecondTries';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { FetchStatus } from '@/core/reducer';
import { chunkArray } from '@/core/utils/lists';
import {
  devicesPerRequest,
  getHistoricalDataWithSampling,
  getRawDeviceDatapoints,
  mergeDeviceDatapointsAcrossDevices,
  type MergedDatapoint,
} from '@/features/device/records/public';
import { type AskAboutSensors, useSensorsQuery } from '../tabs/useSensorsQuery';
import { durationMsDeltaMap, type TrendsDuration } from './durations';
import { type ReadingsByDevice, requestsFor } from './trendSeries';

const maxPoints = 20_000;
const noDatapoints: readonly MergedDatapoint[] = [];

/** Returns what the sensors measure, except accelerations: these are waveforms and have charts of their own. */
const askForDatapoints: AskAboutSensors<readonly MergedDatapoint[]> = async (slug, deviceIds) => {
  try {
    const answers = await Promise.all(
      chunkArray(deviceIds, devicesPerRequest).map(ids => getRawDeviceDatapoints(slug, ids)),
    );
    return mergeDeviceDatapointsAcrossDevices({ datapoints: answers.flatMap(({ datapoints }) => datapoints) })
      .filter(({ sensor_type }) => sensor_type !== 'sns_accelerometer')
      .sort((one, other) => one.dp_name.localeCompare(other.dp_name));
  } catch (error) {
    VTBugsnag.notify('usePowertrainsDatapoints: ', error);
    throw error;
  }
};

/** What the sensors of a powertrain measure, each quantity once. */
export const usePowertrainsDatapoints = (deviceIds: readonly number[]) => {
  const { status, resultSet = noDatapoints, askAgain } = useSensorsQuery(askForDatapoints, deviceIds);
  // Without sensors there is nothing to wait for.
  return { status: deviceIds.length === 0 ? 'SUCCESS' : status, response: resultSet, askAgain } as const;
};

interface TrendsChoice {
  /** Types of datapoints. */
  selection: ReadonlySet<string>;
  duration: TrendsDuration;
  deviceIds: readonly number[];
}

interface Trends {
  status: FetchStatus;
  response: ReadingsByDevice;
}

const waiting = { status: 'PROGRESS', response: {}, failures: 0 } as const;

export const useFetchTrendsHistoricalData = (
  { selection, duration, deviceIds }: TrendsChoice,
  datapoints: ReturnType<typeof usePowertrainsDatapoints>,
): Trends & { askAgain: () => void } => {
  const { slug = '' } = useSlugContext();
  const { status, response: offered } = datapoints;
  const wanted = useMemo(() => {
    const chosen = offered.filter(({ datapoint_type }) => selection.has(datapoint_type));
    return { slug, duration, requests: requestsFor(chosen, deviceIds) };
  }, [slug, duration, offered, selection, deviceIds]);
  const [read, setRead] = useState<Trends & { error?: unknown; failures: number; wanted?: typeof wanted }>(waiting);
  const [tries, setTries] = useState(0);
  const tryQuietly = useCallback(() => setTries(count => count + 1), []);
  const askAgain = useCallback(() => {
    setRead(waiting);
    tryQuietly();
  }, [tryQuietly]);
  const isFocused = useSafeIsFocused();
  useSecondTries(read.wanted === wanted ? read : undefined, isFocused, tryQuietly);
  useReadAgain(() => read.error && tryQuietly(), isFocused);

  useEffect(() => {
    if (wanted.requests.length === 0) return;
    let isOutdated = false;
    const settle = (trends: Trends, error?: unknown) =>
      isOutdated || setRead(last => ({ ...trends, wanted, error, failures: error ? last.failures + 1 : 0 }));
    const endDate = Date.now();
    const period = { startDate: endDate - durationMsDeltaMap[wanted.duration], endDate, maxPoints };
    const readDevice = async ({ deviceId, dpids }: (typeof wanted.requests)[number]) =>
      [deviceId, await getHistoricalDataWithSampling({ slug: wanted.slug, deviceId, dpids, ...period })] as const;
    Promise.all(wanted.requests.map(readDevice)).then(
      answers => settle({ status: 'SUCCESS', response: Object.fromEntries(answers) }),
      (error: unknown) => {
        VTBugsnag.notify('Failed to fetch trends historical data', error);
        settle({ status: 'ERROR', response: {} }, error);
      },
    );
    return () => {
      isOutdated = true;
    };
  }, [wanted, tries]);

  return useMemo(() => {
    if (status !== 'SUCCESS') return { ...waiting, status, askAgain };
    if (wanted.requests.length === 0) return { status: 'SUCCESS', response: {}, askAgain };
    return { ...(read.wanted === wanted ? read : waiting), askAgain };
  }, [status, wanted, read, askAgain]);
};
