// What a finger on a spectrum means.
import { highestNear, type Point } from './thinning';

const aimPixels = 8;

/** It aims at a peak, but covers many points: nobody could hit the one on top. Where points lie apart, it hits them. */
export const aimedAt = (lines: readonly (readonly Point[])[], x: number, perPixel: number): number => {
  const isCrowded = lines.some(points => {
    const [first, last] = [points[0], points.at(-1)];
    return first && last && (last[0] - first[0]) / points.length < perPixel * aimPixels;
  });
  return isCrowded ? (highestNear(lines, x, aimPixels * perPixel)?.[0] ?? x) : x;
};
