// What of a chart's options depends on how far the user has zoomed in.
import type { ChartPlan, Options, Reach, ZoomAxis } from './plan';
import { type Point, thinned } from './thinning';
import type { ZoomWindow } from './zoomWindow';

export type Windows = Record<ZoomAxis, ZoomWindow>;

/** The library copies a list of pairs point by point, but takes such an array as it is. */
const flat = (points: readonly Point[]): Float64Array => {
  const numbers = new Float64Array(points.length * 2);
  points.forEach(([x, y], place) => {
    numbers[place * 2] = x;
    // A gap comes as null.
    numbers[place * 2 + 1] = y ?? Number.NaN;
  });
  return numbers;
};

export const shownOf = ({ reach = [0, 1] }: ChartPlan, { start, end }: ZoomWindow): Reach => {
  const span = reach[1] - reach[0];
  return [reach[0] + (span * start) / 100, reach[0] + (span * end) / 100];
};

export const shownParts = (plan: ChartPlan, windows: Windows, width: number): Options => {
  const { series, xAxis, yAxis, tooltip, dataZoom } = plan.option as Record<string, Options> & ChartPlan['option'];
  const [from, to] = shownOf(plan, windows.x);
  return {
    series: series.map((entry, index) => {
      const line = plan.lines?.[index];
      return line ? { ...entry, dimensions: ['x', 'y'], data: flat(thinned(line, from, to, width)) } : entry;
    }),
    dataZoom: Array.isArray(dataZoom)
      ? dataZoom.map((model: Options) => ({ ...model, ...windows[model.id as ZoomAxis] }))
      : [],
    ...(plan.xAxisFor && { xAxis: { ...xAxis, ...plan.xAxisFor([from, to]) } }),
    ...(plan.yAxisFor && { yAxis: { ...yAxis, ...plan.yAxisFor([from, to]) } }),
    ...(plan.tipFor && { tooltip: { ...tooltip, formatter: plan.tipFor((to - from) / width) } }),
  };
};
