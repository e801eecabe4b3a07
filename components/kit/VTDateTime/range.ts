// The rules of a date range that is edited end by end: From stays at least a minute before To, both within their limits.

export const RangeEnd = { FROM: 1, TO: 2 } as const;
export type RangeEnd = (typeof RangeEnd)[keyof typeof RangeEnd];

export type DateRange = { from: Date; to: Date };
export type DateLimits = { min: Date; max: Date };

const minutesLater = (date: Date, minutes: number): Date => {
  const later = new Date(date);
  later.setMinutes(later.getMinutes() + minutes);
  return later;
};

const atTimeOf = (day: Date, time: Date): Date =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), time.getHours(), time.getMinutes());

export const withinLimits = (date: Date, { min, max }: DateLimits): Date => {
  if (date < min) return new Date(min);
  return date > max ? new Date(max) : date;
};

/** What the calendar and the wheel offer for one end. */
export const limitsOf = (end: RangeEnd, range: DateRange, limits: DateLimits): DateLimits =>
  end === RangeEnd.FROM
    ? { min: limits.min, max: minutesLater(range.to, -1) }
    : { min: minutesLater(range.from, 1), max: limits.max };

const withEnd = (range: DateRange, end: RangeEnd, date: Date): DateRange =>
  end === RangeEnd.FROM ? { ...range, from: date } : { ...range, to: date };

/** The picked day keeps the end's time of day, unless that would cross the other end. */
export const withDay = (range: DateRange, end: RangeEnd, day: Date, limits: DateLimits): DateRange => {
  const wanted = atTimeOf(day, end === RangeEnd.FROM ? range.from : range.to);
  const isCrossing = end === RangeEnd.FROM ? wanted >= range.to : wanted <= range.from;
  const beside = end === RangeEnd.FROM ? minutesLater(range.to, -1) : minutesLater(range.from, 1);
  return withEnd(range, end, withinLimits(isCrossing ? atTimeOf(day, beside) : wanted, limits));
};

export const withTime = withEnd;

const wholeSeconds = (date: Date): number => Math.floor(date.getTime() / 1000) * 1000;

/**
 * No limit where none, or 0, is given. Days over which the clocks change may be counted by the clock or by the hours
 * that have passed.
 */
export const isTooLong = ({ from, to }: DateRange, longestMs?: number): boolean => {
  const passed = wholeSeconds(to) - wholeSeconds(from);
  const putForwardMs = (from.getTimezoneOffset() - to.getTimezoneOffset()) * 60_000;
  return Boolean(longestMs) && Math.min(passed, passed + putForwardMs) > longestMs!;
};
