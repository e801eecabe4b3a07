// Made-up measurements that look like those of a machine. The same seed always gives the same ones.
export const randomFrom = (seed: number): (() => number) => {
  let state = seed >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return (state >>> 0) / 2 ** 32;
  };
};

export type Pair = [number, number];

/** A running speed with its harmonics over a floor of noise. */
export const spectrum = (points: number, seed: number, speedHz = 24.6, topHz = 3200): Pair[] => {
  const random = randomFrom(seed * 7919 + 17);
  const peaks = Array.from({ length: 12 }, (_unused, index) => ({
    hz: speedHz * (index + 1) * (index > 7 ? 5.3 : 1),
    height: (1.4 / (index + 1)) * (0.5 + random()),
  }));
  const values = new Float64Array(points);
  const width = topHz / points;
  for (let place = 0; place < points; place += 1)
    values[place] = 0.02 + random() * 0.05 * (1 + 0.5 * Math.sin(place / 300));
  for (const { hz, height } of peaks) {
    const middle = Math.round(hz / width);
    for (let offset = -4; offset <= 4; offset += 1) {
      const place = middle + offset;
      if (place >= 0 && place < points) values[place] = (values[place] ?? 0) + height / (1 + offset * offset * 1.4);
    }
  }
  return Array.from(values, (value, place): Pair => [Number((place * width).toFixed(3)), Number(value.toFixed(5))]);
};

/** Readings of something that drifts through its days, oldest first. The latest is the same however many are asked for. */
export const history = (
  points: number,
  seed: number,
  { endMs, stepMs, middle, swing }: { endMs: number; stepMs: number; middle: number; swing: number },
): Pair[] => {
  const random = randomFrom(seed * 104729 + 5);
  const dayMs = 86_400_000;
  let drift = 0;
  const latestFirst = Array.from({ length: points }, (_unused, back): Pair => {
    const time = endMs - back * stepMs;
    drift = drift * 0.98 + (random() - 0.5) * swing * 0.2;
    return [time, Number((middle + drift + Math.sin((time / dayMs) * 2 * Math.PI) * swing * 0.5).toFixed(3))];
  });
  return latestFirst.reverse();
};
