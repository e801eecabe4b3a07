// A line of many thousand points on a screen some hundred pixels wide: per pixel column only its lowest and highest
// point can be seen, so only these are drawn.
export type Point = readonly [number, number];

/** The first place whose x is not below the given one; points lie in order of x. */
export const placeOf = (points: readonly Point[], x: number): number => {
  let low = 0;
  let high = points.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (points[middle]![0] < x) low = middle + 1;
    else high = middle;
  }
  return low;
};

export const nearestTo = (points: readonly Point[], x: number): Point | undefined => {
  const place = placeOf(points, x);
  const before = points[place - 1];
  const after = points[place];
  if (!before || !after) return after ?? before;
  return x - before[0] <= after[0] - x ? before : after;
};

/** The highest point of all lines within a reach to both sides; of equally high ones the nearest. */
export const highestNear = (lines: readonly (readonly Point[])[], x: number, reach: number): Point | undefined => {
  let highest: Point | undefined;
  for (const points of lines) {
    for (let place = placeOf(points, x - reach); place < points.length && points[place]![0] <= x + reach; place += 1) {
      const point = points[place]!;
      const isNearer = highest?.[1] === point[1] && Math.abs(point[0] - x) < Math.abs(highest[0] - x);
      if (!highest || point[1] > highest[1] || isNearer) highest = point;
    }
  }
  return highest;
};

const thinnedOnce = (points: readonly Point[], from: number, to: number, columns: number): readonly Point[] => {
  const first = Math.max(0, placeOf(points, from) - 1);
  const last = Math.min(points.length, placeOf(points, to) + 1);
  if (last - first <= columns * 3) return first === 0 && last === points.length ? points : points.slice(first, last);
  const result: Point[] = [points[first]!];
  const width = (to - from) / columns || 1;
  let column = Number.NaN;
  let low = points[first]!;
  let high = low;
  const flush = () => {
    if (low === high) result.push(low);
    else if (low[0] < high[0]) result.push(low, high);
    else result.push(high, low);
  };
  for (let place = first + 1; place < last - 1; place += 1) {
    const point = points[place]!;
    const own = Math.floor((point[0] - from) / width);
    if (own !== column) {
      if (!Number.isNaN(column)) flush();
      column = own;
      low = point;
      high = point;
    } else if (point[1] < low[1]) low = point;
    else if (point[1] > high[1]) high = point;
  }
  if (!Number.isNaN(column)) flush();
  result.push(points[last - 1]!);
  return result;
};

// Far more columns than a phone's screen has, so nothing visible is lost.
const coarseColumns = 8192;
const coarseLines = new WeakMap<readonly Point[], readonly Point[]>();

/** A very long line is thinned once as a whole: a finger that zooms it would otherwise wait for all its points. */
const coarse = (points: readonly Point[]): readonly Point[] => {
  const known = coarseLines.get(points);
  if (known) return known;
  const made = thinnedOnce(points, points[0]![0], points.at(-1)![0], coarseColumns);
  coarseLines.set(points, made);
  return made;
};

/** What of a line shows between two x values, with one neighbour on either side so that it runs off the edge. */
export const thinned = (points: readonly Point[], from: number, to: number, columns: number): readonly Point[] => {
  const shown = placeOf(points, to) - placeOf(points, from);
  const isLong = shown > coarseColumns * 3 && shown > points.length * (columns / coarseColumns) * 3;
  return thinnedOnce(isLong ? coarse(points) : points, from, to, columns);
};
