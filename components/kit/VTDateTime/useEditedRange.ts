import { useEffect, useState } from 'react';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { type DateLimits, type DateRange, isTooLong, limitsOf, RangeEnd, withDay, withTime } from './range';

export type EditedRangeOptions = { fromDateTime: Date; toDateTime: Date; minDate: Date; maxDate: Date; maxDateRangeMs?: number };

/** The range while it is edited, and the one that a cancelled dialog returns to. */
export const useEditedRange = ({ fromDateTime, toDateTime, minDate, maxDate, maxDateRangeMs }: EditedRangeOptions) => {
  const [end, selectEnd] = useState<RangeEnd>(RangeEnd.FROM);
  const [range, setRange] = useState<DateRange>({ from: fromDateTime, to: toDateTime });
  const [committed, setCommitted] = useState(range);

  // Callers make new date objects at each drawing: only another time is a new value.
  const fromMs = fromDateTime.getTime();
  const toMs = toDateTime.getTime();
  const adopt = (change: Partial<DateRange>) => {
    setRange(now => ({ ...now, ...change }));
    setCommitted(now => ({ ...now, ...change }));
  };
  useEffect(() => adopt({ from: new Date(fromMs) }), [fromMs]);
  useEffect(() => adopt({ to: new Date(toMs) }), [toMs]);

  const tooLong = isTooLong(range, maxDateRangeMs);
  useEffect(() => {
    if (tooLong) VTHapticFeedback.warning();
  }, [range, tooLong]);

  const limits: DateLimits = { min: minDate, max: maxDate };
  return {
    end,
    selectEnd,
    range,
    date: end === RangeEnd.FROM ? range.from : range.to,
    offered: limitsOf(end, range, limits),
    tooLong,
    pickDay: (day: Date) => setRange(withDay(range, end, day, limits)),
    pickTime: (time: Date) => setRange(withTime(range, end, time)),
    commit: () => setCommitted(range),
    restore: () => setRange(committed),
  };
};
