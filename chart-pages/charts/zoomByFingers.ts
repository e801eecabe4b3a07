// Pinch and drag on a chart. The library's own zoom goes in fixed steps; this one follows the fingers.
import { watchFingers } from '../ui/fingers';
import { type Chart, frameOf } from './echarts';
import type { ZoomAxis } from './plan';
import { isWhole, movedWindow, type ZoomWindow } from './zoomWindow';

interface ZoomState {
  axes: readonly ZoomAxis[];
  windows: Record<ZoomAxis, ZoomWindow>;
  leastSpan: number;
}

interface Move {
  growth: number;
  /** The fingers' middle before and after, in pixels. */
  from: { x: number; y: number };
  to: { x: number; y: number };
}

export const zoomByFingers = (
  chart: Chart,
  state: () => ZoomState,
  apply: (windows: Partial<Record<ZoomAxis, ZoomWindow>>) => void,
  mayPan: () => boolean = () => true,
): (() => void) => {
  // The element on which the library listens itself, so that its tooltip still follows a held finger.
  const element = chart.getZr().painter.getViewportRoot?.();
  if (!element) return () => undefined;

  const move = ({ growth, from, to }: Move) => {
    const frame = frameOf(chart);
    const { axes, windows, leastSpan } = state();
    if (!frame || axes.length === 0) return;
    const share = {
      x: (at: { x: number }) => (at.x - frame.x) / frame.width,
      y: (at: { y: number }) => 1 - (at.y - frame.y) / frame.height,
    };
    apply(
      Object.fromEntries(
        axes.map(axis => [axis, movedWindow(windows[axis], share[axis](from), share[axis](to), growth, leastSpan)]),
      ),
    );
  };

  return watchFingers(element, () => ({
    onDrag: (byX, byY, to) => {
      const { axes, windows } = state();
      if (mayPan() && axes.some(axis => !isWhole(windows[axis])))
        move({ growth: 1, from: { x: to.x - byX, y: to.y - byY }, to });
    },
    onPinch: (growth, from, to) => move({ growth, from, to }),
  }));
};
