// Times as people read them, in the phone's own time zone.
import { shortDate } from '@/core/utils/shortDate';

const dayMs = 86_400_000;

/** The cloud gives some times in microseconds; read as milliseconds those would lie thousands of years ahead. */
export const toMs = (time: number): number => (Math.abs(time) > 1e14 ? time / 1000 : time);

/**
 * Made once, because making one for each label costs more than drawing the chart; and not before there is a time to
 * write, because the first one of a page costs a tenth of its start.
 */
const clock = (second?: '2-digit') => {
  let format: Intl.DateTimeFormat | undefined;
  return (date: Date): string => {
    format ??= new Intl.DateTimeFormat(undefined, { hour: 'numeric', minute: '2-digit', second });
    return format.format(date);
  };
};
const toMinutes = clock();
const toSeconds = clock('2-digit');

const localTime = (date: Date, isExact = true): string => (isExact ? toSeconds : toMinutes)(date);

/** The longer the time that the axis shows, the shorter the label: a date, a time, or a time with milliseconds. */
export const timeLabel = (timeMs: number, spanMs: number): string => {
  const date = new Date(timeMs);
  if (spanMs > dayMs) return shortDate(date);
  if (spanMs > 10_000) return localTime(date, spanMs < dayMs / 48);
  return `${localTime(date)}-${date.getMilliseconds()}`;
};

/** Where clocks skip midnight, a day begins later. */
const isDayBegin = (timeMs: number): boolean => new Date(timeMs).setHours(0, 0, 0, 0) === timeMs;

/** The date where a day begins, and the time in between. */
export const dayOrHour = (timeMs: number, spanMs: number): string =>
  spanMs > dayMs && !isDayBegin(timeMs) ? localTime(new Date(timeMs), false) : timeLabel(timeMs, spanMs);

/** A time that stands for its day, as those of whole weeks and months do, says the date alone. */
export const dayOrMoment = (timeMs: number): string => {
  const date = new Date(timeMs);
  return isDayBegin(timeMs) ? shortDate(date) : `${shortDate(date)} ${localTime(date, false)}`;
};

export const fullTime = (timeMs: number): string => {
  const date = new Date(timeMs);
  return `${shortDate(date)} ${localTime(date)}`;
};
