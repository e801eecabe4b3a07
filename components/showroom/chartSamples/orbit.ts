/*
 * Produces ready-to-send orbit messages: orbitOf turns a place into a phase and a seed, and
 * orbitPoints draws the noisy curve from them, so the same place gives the same orbit.
 */
import type { OrbitToPage } from '@/components/webview/contracts/orbitPlot';
import type { MessageOf } from '@/components/webview/contracts/typing';
import { type Pair, randomFrom } from './signal';

/** Two turns of a shaft that runs a little out of true. */
const orbitPoints = (phase: number, seed: number, points = 1024): Pair[] => {
  const random = randomFrom(seed + 3);
  return Array.from({ length: points }, (_unused, place): Pair => {
    // Runs over 4π, two full turns: with 1024 points, place 512 is at 2π.
    const angle = (place / points) * 4 * Math.PI;
    const noise = () => (random() - 0.5) * 0.05;
    return [Math.cos(angle) * 1.8 + Math.cos(2 * angle) * 0.3 + noise(), Math.sin(angle + phase) * 1.3 + noise()];
  });
};

export const orbitOf = (place: number, axisFullName: string): MessageOf<OrbitToPage> => {
  // Place 0 gives 0.7 rad, about 40.1 degrees; the curve and both reported angles use this one
  // value.
  const radianValue = 0.7 * (place + 1);
  return {
    type: 'type.orbitPlotReadyData',
    data: {
      chartData: orbitPoints(radianValue, place),
      degreeValue: (radianValue * 180) / Math.PI,
      radianValue,
      axisFullName,
    },
  };
};
