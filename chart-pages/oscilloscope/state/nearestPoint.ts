// Which measured point a finger means.
import type { Scale } from '../marks/paintMarks';
import { placeOf } from '../../charts/thinning';
import { xFactor, yFactor } from './display';
import { isPlacingSidebands } from './touch';
import type { PageState, Touched } from './types';

const reachPx = 14;
/** A finger may slip a little off the plot, but not into the legend. */
const outsidePx = 45;

export const nearestPoint = (
  state: PageState,
  at: { x: number; y: number },
  scale: Scale & { fromX: (pixel: number) => number },
): Touched | null => {
  if (at.y < scale.top - outsidePx || at.y > scale.top + scale.height + outsidePx) return null;
  const [byX, byY] = [xFactor(state), yFactor(state)];
  const onlyByX = isPlacingSidebands(state);
  const [from, middle, to] = [-reachPx, 0, reachPx].map(shift => scale.fromX(at.x + shift) / byX) as [
    number,
    number,
    number,
  ];
  let best: Touched | null = null;
  let least = Infinity;
  const weigh = (series: number, point: number) => {
    const [x, y] = state.series[series]!.points[point]!;
    const byHeight = onlyByX ? 0 : scale.toY(y * byY) - at.y;
    const distance = Math.hypot(scale.toX(x * byX) - at.x, byHeight);
    if (distance >= least) return;
    least = distance;
    best = { series, point, x };
  };
  state.series.forEach(({ points, isShown }, index) => {
    if (!isShown || points.length === 0) return;
    const first = placeOf(points, from);
    let place = first;
    for (; place < points.length && points[place]![0] <= to; place += 1) weigh(index, place);
    // When the chart is zoomed in far, no point may lie under the finger: take the next one.
    if (place === first) weigh(index, Math.min(points.length - 1, placeOf(points, middle)));
  });
  return best;
};
