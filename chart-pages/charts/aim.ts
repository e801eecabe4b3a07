// What a finger on a spectrum means.
import { highestNear, type Point } from './thinning';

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
