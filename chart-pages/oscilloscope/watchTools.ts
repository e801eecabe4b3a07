// One finger on the chart places what the tools mark; a second one ends that, as it zooms.
import type { Chart } from '../charts/echarts';
import { scaleOf } from '../charts/echarts';
import type { Reach } from '../charts/plan';
import type { Page } from './page';
import { xFactor } from './state/display';
import { nearestPoint } from './state/nearestPoint';
import { type Grip, gripOf } from './state/touch';

/**
 * Returns the function that ends the watching. The chart must already have its DOM element, as the
 * listeners sit on that.
 */
export const watchTools = (chart: Chart, page: Page, shown: () => Reach): (() => void) => {
  const element = chart.getDom();
  const quit = new AbortController();
  const fingers = new Set<number>();
  let grip: Grip | null = null;

  const touch = (event: PointerEvent) => {
    const scale = scaleOf(chart);
    // Moves without a pressed pointer count 0 fingers and end here, as do those with two.
    if (!scale || fingers.size !== 1) return;
    const state = page.get();
    const frame = element.getBoundingClientRect();
    const point = nearestPoint(state, { x: event.clientX - frame.left, y: event.clientY - frame.top }, scale);
    if (!point) return;
    // Chosen at the first point that is found and kept while the finger moves, so a drag that
    // passes another mark doesn't switch to it. Each new finger clears it.
    grip ??= gripOf(state, point.x);
    const factor = xFactor(state);
    const [from, to] = shown();
    // What is shown comes in the units of the axis; the state keeps its own, hence the division.
    page.touch(point, grip, [from / factor, to / factor]);
  };
  const down = (event: PointerEvent) => {
    fingers.add(event.pointerId);
    grip = null;
    touch(event);
  };
  const up = (event: PointerEvent) => void fingers.delete(event.pointerId);

  const options = { capture: true, signal: quit.signal };
  element.addEventListener('pointerdown', down, options);
  element.addEventListener('pointermove', touch, options);
  element.addEventListener('pointerup', up, options);
  element.addEventListener('pointercancel', up, options);
  // One abort takes off all four listeners, since they share its signal.
  return () => quit.abort();
};
