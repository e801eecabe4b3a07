import type { Range, Spectrum } from './spectra';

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

/** As high as the highest peak that shows: what is small beside the whole would else stay flat. */
export const fittedTo = (spectra: readonly Spectrum[], { min, max }: Range, whole: Range): Range => {
  let highest = 0;
  for (const { xs, ys } of spectra) {
    for (let place = 0; place < xs.length; place += 1) {
      if (xs[place]! >= min && xs[place]! <= max && ys[place]! > highest) highest = ys[place]!;
    }
  }
  return highest > 0 ? { min: whole.min, max: highest } : whole;
};
