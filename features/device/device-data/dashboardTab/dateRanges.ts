import dayjs from 'dayjs';

export const SDDateRangeType = {
  Last24Hours: 'Last 24 Hours',
  Last7days: 'Last 7 days',
  LastMonth: 'Last Month',
} as const;

export type DateRangeText = (typeof SDDateRangeType)[keyof typeof SDDateRangeType];

export const dateRanges: readonly DateRangeText[] = Object.values(SDDateRangeType);

/** Days and months are subtracted by the calendar, so the time of day stays the same when clocks change. */
const back = {
  'Last 24 Hours': [24, 'hour'],
  'Last 7 days': [7, 'day'],
  'Last Month': [1, 'month'],
} as const;

/** In milliseconds, on a whole second; nothing for what is no range. */
export const calculateStartTs = (range: string, now: Date): number | undefined => {
  if (!Object.hasOwn(back, range)) return undefined;
  const [count, unit] = back[range as DateRangeText];
  return dayjs(now).startOf('second').subtract(count, unit).valueOf();
};
