import { type Pair, randomFrom } from './signal';

/** Two turns of a shaft that runs a little out of true. */
export const orbitPoints = (phase: number, seed: number, points = 1024): Pair[] => {
  const random = randomFrom(seed + 3);
  return Array.from({ length: points }, (_unused, place): Pair => {
    const angle = (place / points) * 4 * Math.PI;
    const noise = () => (random() - 0.5) * 0.05;
    return [Math.cos(angle) * 1.8 + Math.cos(2 * angle) * 0.3 + noise(), Math.sin(angle + phase) * 1.3 + noise()];
  });
};
