import { isRecord } from '../../bridge/protocol';
import type { Reach } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { toMs } from '../format/time';

const toNumber = (value: unknown): number | null => {
  if (value === null || value === undefined || value === '') return null;
  const number = Number(value);
  return Number.isFinite(number) ? number : null;
};

/** Values alone, pairs, or records with x and y: all become pairs. Values alone take their place from the categories. */
export const readPoints = (data: readonly unknown[] = [], places: readonly number[] | null, isTime: boolean): Point[] => {
  const points: Point[] = [];
  data.forEach((item, index) => {
    const pair: readonly unknown[] = Array.isArray(item) ? item : isRecord(item) ? [item.x ?? places?.[index] ?? index, item.y] : [places?.[index] ?? index, item];
    const x = toNumber(pair[0]);
    if (x === null) return;
    // A missing value stays as a gap in the line.
    points.push([isTime ? toMs(x) : x, toNumber(pair[1]) as number]);
  });
  return points;
};

/** Some answers list the newest first; what looks places up needs them rising. */
export const inOrder = (points: Point[]): Point[] =>
  points.every(([x], place) => place === 0 || x >= points[place - 1]![0]) ? points : [...points].sort(([one], [other]) => one - other);

/** From the first to the last place; a single one gets some room to both sides. */
export const reachOf = (lines: readonly (readonly Point[])[], room: number): Reach | undefined => {
  let low = Infinity;
  let high = -Infinity;
  for (const line of lines) {
    for (const [x] of line) {
      if (x < low) low = x;
      if (x > high) high = x;
    }
  }
  if (low === high) return [low - room, high + room];
  return low < high ? [low, high] : undefined;
};
