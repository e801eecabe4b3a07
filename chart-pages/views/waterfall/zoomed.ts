import type { Range, Spectrum } from './spectra';

/**
 * Returns the range after a zoom by `factor`. `around` (0 to 1) is the point that stays in place; `moved` shifts the
 * range by a share of its length. The result stays within `whole`.
 */
export const zoomed = (range: Range, whole: Range, factor: number, around: number, moved: number): Range => {
  const span = range.max - range.min;
  const most = whole.max - whole.min;
  const next = Math.min(most, Math.max(most / 2000, span / factor));
  const fixed = range.min + span * Math.min(1, Math.max(0, around));
  const min = fixed - (fixed - range.min) * (next / span) - moved * next;
  const kept = Math.min(Math.max(min, whole.min), whole.max - next);
  return { min: kept, max: kept + next };
};

/** The height of the highest visible peak, so that small peaks don't look flat beside large ones outside the view. */
export const fittedTo = (spectra: readonly Spectrum[], { min, max }: Range, whole: Range): Range => {
  let highest = 0;
  for (const { xs, ys } of spectra) {
    for (let place = 0; place < xs.length; place += 1) {
      if (xs[place]! >= min && xs[place]! <= max && ys[place]! > highest) highest = ys[place]!;
    }
  }
  return highest > 0 ? { min: whole.min, max: highest } : whole;
};
