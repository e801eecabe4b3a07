import { type Point, placeOf } from '../../charts/thinning';
import { leastAmplitude } from '../state/yRange';

// A peak must be the highest point among this many neighbours on each side, so that bumps on its flanks don't count.
const reach = 3;

const isTop = (points: readonly Point[], place: number): boolean => {
  const own = points[place]![1];
  for (let beside = Math.max(0, place - reach); beside <= place + reach && beside < points.length; beside += 1) {
    const other = points[beside]![1];
    if (other > own || (other === own && beside < place)) return false;
  }
  return own > leastAmplitude;
};

/** The highest peaks between two x values, the highest first. */
export const findPeaks = (points: readonly Point[], from: number, to: number, count: number): Point[] => {
  const tops: Point[] = [];
  for (let place = placeOf(points, from); place < points.length && points[place]![0] <= to; place += 1)
    if (isTop(points, place)) tops.push(points[place]!);
  return tops.sort((one, other) => other[1] - one[1]).slice(0, count);
};
