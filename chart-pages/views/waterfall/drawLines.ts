// Draws all spectra pixel by pixel, the nearest first. Per column the highest pixel so far is kept; what lies below it
// is hidden by a nearer line. Every point is looked at, and no graphics processor is needed.
import type { Row } from './projection';
import type { Range, Spectrum } from './spectra';

interface LinesInput {
  spectra: readonly Spectrum[];
  rows: readonly Row[];
  colours: readonly (readonly [number, number, number])[];
  x: Range;
  y: Range;
  /** Device pixels per CSS pixel. */
  scale: number;
}

const firstFrom = (xs: Float32Array, x: number): number => {
  let low = 0;
  let high = xs.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (xs[middle]! < x) low = middle + 1;
    else high = middle;
  }
  return low;
};

/** Per column the highest pixel that a spectrum's line passes. Returns the columns that it covers. */
const traceLine = (
  { xs, ys }: Spectrum,
  row: Row,
  x: Range,
  y: Range,
  scale: number,
  tops: Float32Array,
): [number, number] => {
  const perX = (row.width * scale) / (x.max - x.min);
  const perY = (row.height * scale) / (y.max - y.min);
  const left = row.left * scale;
  const base = row.base * scale;
  const right = Math.min(tops.length - 1, Math.floor(left + row.width * scale));
  const start = Math.max(0, Math.ceil(left));
  const first = Math.max(0, firstFrom(xs, x.min) - 1);
  const last = Math.min(xs.length - 1, firstFrom(xs, x.max) + 1);
  tops.fill(Infinity, start, right + 1);
  const heightOf = (place: number) => {
    const value = ys[place]!;
    return base - ((value < y.min ? y.min : value > y.max ? y.max : value) - y.min) * perY;
  };
  let fromX = left + (xs[first]! - x.min) * perX;
  let fromY = heightOf(first);
  for (let place = first + 1; place <= last; place += 1) {
    const toX = left + (xs[place]! - x.min) * perX;
    const toY = heightOf(place);
    const from = fromX | 0;
    const to = toX | 0;
    // The usual case, kept fast: both points lie in the same column.
    if (from === to && to >= start && to <= right) {
      const high = fromY < toY ? fromY : toY;
      if (high < tops[to]!) tops[to] = high;
    } else {
      const slope = toX > fromX ? (toY - fromY) / (toX - fromX) : 0;
      for (let column = from > start ? from : start, end = to < right ? to : right; column <= end; column += 1) {
        const one = column <= fromX ? fromY : fromY + slope * (column - fromX);
        const other = column + 1 >= toX ? toY : fromY + slope * (column + 1 - fromX);
        const high = one < other ? one : other;
        if (high < tops[column]!) tops[column] = high;
      }
    }
    fromX = toX;
    fromY = toY;
  }
  return [start, right];
};

export const drawLines = (
  pixels: Uint32Array,
  width: number,
  height: number,
  { spectra, rows, colours, x, y, scale }: LinesInput,
): void => {
  pixels.fill(0);
  const hiddenFrom = new Int32Array(width).fill(height);
  const tops = new Float32Array(width);
  const thick = scale > 1.4 ? 2 : 1;
  spectra.forEach((spectrum, index) => {
    const [red, green, blue] = colours[index]!;
    const colour = ((255 << 24) | (blue << 16) | (green << 8) | red) >>> 0;
    const [start, end] = traceLine(spectrum, rows[index]!, x, y, scale, tops);
    for (let column = start; column <= end; column += 1) {
      const own = tops[column]!;
      if (own === Infinity) continue;
      const top = Math.max(0, own | 0);
      // Fill the column only down to the line in the next one. Filling it down to its own lowest point would cover the
      // floor with noise.
      const beside = Math.max(column > start ? tops[column - 1]! : own, column < end ? tops[column + 1]! : own);
      const bottom = Math.max(beside === Infinity ? top : beside | 0, top + thick - 1);
      for (let line = top, last = Math.min(bottom, hiddenFrom[column]! - 1); line <= last; line += 1)
        pixels[line * width + column] = colour;
      // Draw steep flanks two columns wide, or they would look too thin.
      if (bottom - top > 2 && column > start) {
        for (let line = top, last = Math.min(bottom, hiddenFrom[column - 1]! - 1); line <= last; line += 1)
          pixels[line * width + column - 1] = colour;
      }
    }
    for (let column = start; column <= end; column += 1) {
      if (tops[column] === Infinity) continue;
      const top = Math.max(0, (tops[column]! | 0) - 1);
      if (top < hiddenFrom[column]!) hiddenFrom[column] = top;
    }
  });
};
