// What a finger on a chart means.
import { highestNear, nearestTo, type Point } from './thinning';

const aimPixels = 8;

/**
 * Where a finger on the chart is taken to point. If many points lie under it, it means the highest of them; if they lie
 * apart, it means the exact place.
 */
export const aimedAt = (lines: readonly (readonly Point[])[], x: number, perPixel: number): number => {
  const isCrowded = lines.some(points => {
    const [first, last] = [points[0], points.at(-1)];
    return first && last && (last[0] - first[0]) / points.length < perPixel * aimPixels;
  });
  return isCrowded ? (highestNear(lines, x, aimPixels * perPixel)?.[0] ?? x) : x;
};

const spacingOf = (points: readonly Point[]): number =>
  points.length > 1 ? (points.at(-1)![0] - points[0]![0]) / (points.length - 1) : 0;

/**
 * The reading of each line at a moment. A line that has none around it, because it began later or has ended, says
 * nothing there; the nearest reading of all always counts.
 */
export const readingsAround = (lines: readonly (readonly Point[])[], x: number): (Point | undefined)[] => {
  const nearest = lines.map(points => nearestTo(points, x));
  const awayFrom = (point: Point | undefined) => (point ? Math.abs(point[0] - x) : Infinity);
  const least = Math.min(...nearest.map(awayFrom));
  return nearest.map((point, index) =>
    awayFrom(point) <= Math.max(least, 2 * spacingOf(lines[index]!)) ? point : undefined,
  );
};
