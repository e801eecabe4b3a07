import type { Row } from './projection';
import type { Range, Spectrum } from './spectra';

export interface Picked {
  index: number;
  x: number;
  y: number;
  /** Where the point stands on the screen. */
  left: number;
  top: number;
}

const reach = 14;

const highestBetween = ({ xs, ys }: Spectrum, from: number, to: number): number => {
  let best = -1;
  for (let place = 0; place < xs.length && xs[place]! <= to; place += 1) {
    if (xs[place]! >= from && (best < 0 || ys[place]! > ys[best]!)) best = place;
  }
  return best;
};

/** The highest point of one line between two x values. */
export const highestPoint = (
  spectrum: Spectrum,
  index: number,
  row: Row,
  x: Range,
  y: Range,
  from = x.min,
  to = x.max,
): Picked | null => {
  const place = highestBetween(spectrum, Math.max(from, x.min), Math.min(to, x.max));
  if (place < 0) return null;
  const [own, value] = [spectrum.xs[place]!, spectrum.ys[place]!];
  return {
    index,
    x: own,
    y: value,
    left: row.left + ((own - x.min) / (x.max - x.min)) * row.width,
    top: row.base - ((Math.min(value, y.max) - y.min) / (y.max - y.min)) * row.height,
  };
};

interface Place {
  x: number;
  y: number;
}

/**
 * How far a touch misses a line's highest point, in pixels. A peak may also be touched on its flank. A flat line counts
 * as further away, so that it isn't taken for the peak in front of it.
 */
const missOf = ({ left, top }: Picked, { base }: Row, at: Place): number => {
  const fromTop = Math.abs(top - at.y) + (base - top < 3 ? 10 : 0);
  const isOnFlank = at.y > top && at.y <= base;
  return isOnFlank ? Math.min(fromTop, Math.abs(left - at.x) + 6) : fromTop;
};

/** The highest point near a touch: people aim at peaks. Of lines that meet there, the nearest wins. */
export const pickLine = (
  spectra: readonly Spectrum[],
  rows: readonly Row[],
  x: Range,
  y: Range,
  at: Place,
): Picked | null => {
  let found: Picked | null = null;
  let distance = 24;
  spectra.forEach((spectrum, index) => {
    const row = rows[index]!;
    const perPixel = (x.max - x.min) / row.width;
    const touched = x.min + (at.x - row.left) * perPixel;
    const point = highestPoint(spectrum, index, row, x, y, touched - reach * perPixel, touched + reach * perPixel);
    const miss = point ? missOf(point, row, at) : Infinity;
    if (miss >= distance) return;
    distance = miss;
    found = point;
  });
  return found;
};
