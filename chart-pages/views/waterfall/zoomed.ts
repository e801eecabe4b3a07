import type { Range } from './spectra';

/** A range drawn out or together around a point of it (0 to 1), moved by a share of itself, and kept within the whole. */
export const zoomed = (range: Range, whole: Range, factor: number, around: number, moved: number): Range => {
  const span = range.max - range.min;
  const most = whole.max - whole.min;
  const next = Math.min(most, Math.max(most / 2000, span / factor));
  const fixed = range.min + span * Math.min(1, Math.max(0, around));
  const min = fixed - (fixed - range.min) * (next / span) - moved * next;
  const kept = Math.min(Math.max(min, whole.min), whole.max - next);
  return { min: kept, max: kept + next };
};
