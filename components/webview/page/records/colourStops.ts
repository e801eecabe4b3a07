const channels = (colour: string) => [1, 3, 5].map(place => Number.parseInt(colour.slice(place, place + 2), 16));

/** The colour at a share of the way along stops, mixed between its two neighbours. */
export const colourAt = (stops: readonly (readonly [number, string])[], share: number): string => {
  const next = stops.findIndex(([place]) => place >= share);
  const after = stops[next === -1 ? stops.length - 1 : next];
  const before = stops[next - 1];
  if (!after) return '#2e639e';
  if (!before || next === -1) return after[1];
  const part = (share - before[0]) / (after[0] - before[0]);
  const [from, to] = [channels(before[1]), channels(after[1])];
  return `rgb(${from.map((channel, index) => Math.round(channel + ((to[index] ?? 0) - channel) * part)).join(',')})`;
};
