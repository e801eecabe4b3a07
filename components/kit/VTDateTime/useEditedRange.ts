import { useEffect, useState } from 'react';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { startEditing, withGiven } from './editedRange';
import { type DateLimits, type DateRange, isTooLong, limitsOf, RangeEnd, withDay, withTime } from './range';

type EditedRangeOptions = {
  fromDateTime: Date;
  toDateTime: Date;
  minDate: Date;
  maxDate: Date;
  maxDateRangeMs?: number;
};

export const useEditedRange = ({ fromDateTime, toDateTime, minDate, maxDate, maxDateRangeMs }: EditedRangeOptions) => {
  const given = { from: fromDateTime, to: toDateTime };
  const [end, selectEnd] = useState<RangeEnd>(RangeEnd.FROM);
  const [held, setHeld] = useState(() => startEditing(given));
  const edited = withGiven(held, given);
  if (edited !== held) setHeld(edited);

  const range = edited.working;
  const tooLong = isTooLong(range, maxDateRangeMs);
  useEffect(() => {
    if (tooLong) VTHapticFeedback.warning();
  }, [range, tooLong]);

  const limits: DateLimits = { min: minDate, max: maxDate };
  const edit = (working: DateRange) => setHeld({ ...edited, working });
  return {
    end,
    selectEnd,
    range,
    date: end === RangeEnd.FROM ? range.from : range.to,
    offered: limitsOf(end, range, limits),
    tooLong,
    pickDay: (day: Date) => edit(withDay(range, end, day, limits)),
    pickTime: (time: Date) => edit(withTime(range, end, time)),
    commit: () => setHeld({ ...edited, committed: range }),
    restore: () => edit(edited.committed),
  };
};
