import { isRecord } from '@/core/utils/records';
import type { Reach } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { toMs } from '../format/time';

const toNumber = (value: unknown): number | null => {
  if (value === null || value === undefined || value === '') return null;
  const number = Number(value);
  return Number.isFinite(number) ? number : null;
};

const isPoint = (item: unknown, isTime: boolean): item is Point =>
  Array.isArray(item) &&
  typeof item[0] === 'number' &&
  typeof item[1] === 'number' &&
  (!isTime || toMs(item[0]) === item[0]);

/** Most data come as they are needed; a copy of 100,000 points would be felt. */
const areReady = (data: readonly unknown[], isTime: boolean): data is readonly Point[] => {
  for (const item of data) if (!isPoint(item, isTime)) return false;
  return true;
};

/** A value alone, a pair, or a record with x and y becomes a pair; nothing, if it has no place. */
export const readPoint = (item: unknown, place: number, isTime: boolean): Point | null => {
  if (isPoint(item, isTime)) return item;
  const pair: readonly unknown[] = Array.isArray(item)
    ? item
    : isRecord(item)
      ? [item.x ?? place, item.y]
      : [place, item];
  const x = toNumber(pair[0]);
  // A missing value stays as a gap in the line.
  return x === null ? null : [isTime ? toMs(x) : x, toNumber(pair[1]) as number];
};

/** Points without an x of their own take it from the categories. */
export const readPoints = (
  data: readonly unknown[] = [],
  places: readonly number[] | null,
  isTime: boolean,
): readonly Point[] => {
  if (areReady(data, isTime)) return data;
  const points: Point[] = [];
  data.forEach((item, index) => {
    const point = readPoint(item, places?.[index] ?? index, isTime);
    if (point) points.push(point);
  });
  return points;
};

const isRising = (points: readonly Point[]): boolean => {
  for (let place = 1; place < points.length; place += 1) if (points[place]![0] < points[place - 1]![0]) return false;
  return true;
};

/**
 * Sorts the points by their place where needed: some answers list the newest first, and searching expects them to rise.
 */
export const inOrder = (points: readonly Point[]): readonly Point[] =>
  isRising(points) ? points : [...points].sort(([one], [other]) => one - other);

/** From the first to the last place of lines in order; a single one gets some room to both sides. */
export const reachOf = (lines: readonly (readonly Point[])[], room: number): Reach | undefined => {
  const drawn = lines.filter(line => line.length > 0);
  if (drawn.length === 0) return undefined;
  const low = Math.min(...drawn.map(line => line[0]![0]));
  const high = Math.max(...drawn.map(line => line.at(-1)![0]));
  return low === high ? [low - room, high + room] : [low, high];
};
