// The range while it is edited, and the one that a cancelled dialog returns to.
import type { DateRange } from './range';

type EditedRange = { given: DateRange; working: DateRange; committed: DateRange };

export const startEditing = (given: DateRange): EditedRange => ({ given, working: given, committed: given });

/** Callers make new date objects at each drawing: only another time is a new value, and it replaces that end alone. */
export const withGiven = (edited: EditedRange, { from, to }: DateRange): EditedRange => {
  const change: Partial<DateRange> = {};
  if (from.getTime() !== edited.given.from.getTime()) change.from = from;
  if (to.getTime() !== edited.given.to.getTime()) change.to = to;
  if (!change.from && !change.to) return edited;
  return {
    given: { ...edited.given, ...change },
    working: { ...edited.working, ...change },
    committed: { ...edited.committed, ...change },
  };
};
