// Helpers for screens that show single live values.
import { useMemo, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { getYesterdayFrom } from '@/core/utils/dates';
import { formatDate } from '@/core/utils/formatDate';
import { selectLiveData } from '../selectors';

interface LiveSample {
  dpid: number;
  /** Microseconds. */
  ts: number | string;
  value: unknown;
}

type DatedPair = [date: string, value: unknown];

interface TimedValue {
  ts: string;
  value: unknown;
}

const timeMs = ({ ts }: LiveSample) => Number(ts) / 1000;

export const pairsOf = (samples: readonly LiveSample[]): DatedPair[] =>
  samples.map(sample => [formatDate(timeMs(sample), 'DD-MM-YYYY'), sample.value]);

export const timedValuesOf = (samples: readonly LiveSample[]): TimedValue[] =>
  samples.map(sample => ({ ts: formatDate(timeMs(sample), 'YYYY:MM:DD | HH:mm:ss'), value: sample.value }));

export const currentDate = (isToday: boolean, now = new Date()): string =>
  formatDate(isToday ? now : getYesterdayFrom(now), 'MM/DD/YYYY');

/** Today's date, or yesterday's. */
export const useGetCurrentDate = (isToday: boolean): string => currentDate(isToday);

/**
 * The live values of one datapoint. `asPairs` gives dated pairs and whether any message has come yet; otherwise the
 * values with their times.
 */
export const useGetLiveData = (initialFlag: boolean, asPairs: boolean, dpid: number) => {
  const { isLiveDataSuccess, liveData } = useAppSelector(selectLiveData);
  // The last values stay when the connection fails.
  const [samples, keep] = useState<readonly LiveSample[]>();
  if (isLiveDataSuccess && Array.isArray(liveData) && liveData !== samples) keep(liveData as LiveSample[]);
  return useMemo(() => {
    const own = samples?.filter(sample => sample.dpid === dpid) ?? [];
    return asPairs ? ([pairsOf(own), initialFlag || samples !== undefined] as const) : timedValuesOf(own);
  }, [samples, asPairs, dpid, initialFlag]);
};
