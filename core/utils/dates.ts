// Dates in the phone's own time zone. A time value is epoch milliseconds where nothing else is said.
import dayjs from 'dayjs';
import { formatDate } from './formatDate';

type TimeValue = number | string | Date;

const secondMs = 1000;
export const dayMs = 86_400_000;

export const daysToMilliseconds = (days: number): number => days * dayMs;

export const getAlarmFormattedDateTimeString = (time: TimeValue): string =>
  formatDate(dayjs(time).valueOf(), 'D MMM YY HH:mm');

export const epochToReadableTs = (epochSeconds: number): string =>
  formatDate(epochSeconds * secondMs, 'DD MMM YYYY, HH:mm');

/** The present moment as a text that any file system takes in a name. */
export const getTimeSuffix = (): string => formatDate(Date.now(), 'YYYY-MM-DD_HH-mm-ss');

/** A whole hour as "08:00". */
export const formatHour = (hour: number): string => `${String(hour).padStart(2, '0')}:00`;

export const dateToEpochMs = (date: Date): number => Math.floor(date.getTime() / secondMs) * secondMs;

export const epochMsToDate = (epochMs: number): Date => new Date(epochMs);

/** Calendar days, not spans of 24 hours: the hour on the wall stays. */
export const getAddedDaysDate = (date: Date, days: number): Date => {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
};

export const getYesterdayFrom = (date: Date): Date => getAddedDaysDate(date, -1);

/**
 * Where a window ends that reaches until now. A phone's clock may be slow, and what the window is opened for must lie
 * inside.
 */
export const nowOrAfter = (shownMs: number): number => Math.max(Date.now(), shownMs);

/** A window of so many days around a time; one that would reach into the future ends now instead. */
export const getNDaysWindowStartAndEndEpoch = (centreMs: number, days: number): [startMs: number, endMs: number] => {
  const full = daysToMilliseconds(days);
  const end = Math.min(centreMs + full / 2, nowOrAfter(centreMs));
  return [end - full, end];
};

/** Stands for "no time filter": from the beginning to the last moment that a date can hold. */
export const defaultTimeStampRange = { startTS: 0, endTS: 8_640_000_000_000_000 } as const;
