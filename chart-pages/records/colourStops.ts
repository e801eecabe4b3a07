import { mixed, rgbOf, toCss } from '../format/rgb';

/** The colour at a share of the way along stops, mixed between its two neighbours. */
export const colourAt = (stops: readonly (readonly [number, string])[], share: number): string => {
  const next = stops.findIndex(([place]) => place >= share);
  const after = stops[next === -1 ? stops.length - 1 : next];
  const before = stops[next - 1];
  if (!after) return '#2e639e';
  const [from, to] = [before && rgbOf(before[1]), rgbOf(after[1])];
  return before && from && to ? toCss(mixed(from, to, (share - before[0]) / (after[0] - before[0]))) : after[1];
};
