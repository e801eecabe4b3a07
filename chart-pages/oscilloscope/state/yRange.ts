import { placeOf } from '../../charts/thinning';
import { ticksOf } from '../../format/ticks';
import { xFactor, yFactor } from './display';
import type { PageState } from './types';

const steps = 5;
/** No sensor measures less, in any unit: what is smaller are rounding errors. */
export const leastAmplitude = 1e-9;

/**
 * From 0 to the first round value above everything in view, in the amplitudes that people read. The third value divides
 * this range evenly.
 */
export const autoYRange = (
  state: PageState,
  shown?: readonly [number, number],
): readonly [min: number, max: number, step: number] => {
  const [byX, byY] = [xFactor(state), yFactor(state)];
  let highest = 0;
  for (const { points, isShown } of state.series) {
    if (!isShown) continue;
    const first = shown ? placeOf(points, shown[0] / byX) : 0;
    for (let place = first; place < points.length; place += 1) {
      const [x, y] = points[place]!;
      if (shown && x * byX > shown[1]) break;
      if (y > highest) highest = y;
    }
  }
  if (highest < leastAmplitude) return shown ? autoYRange(state) : [0, 1, 1 / steps];
  const [low = 0, next = 1] = ticksOf({ min: 0, max: highest * byY }, steps);
  const step = next - low;
  return [0, Number((Math.ceil((highest * byY * 1.02) / step) * step).toPrecision(12)), step];
};
