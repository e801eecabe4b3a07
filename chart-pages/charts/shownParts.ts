// What of a chart's options depends on how far the user has zoomed in.
import type { ChartPlan, Options, Reach, ZoomAxis } from './plan';
import { type Point, thinned } from './thinning';
import type { ZoomWindow } from './zoomWindow';

export type Windows = Record<ZoomAxis, ZoomWindow>;

/** The library copies a list of pairs point by point, but takes such an array as it is. */
const flat = (points: readonly Point[]): Float64Array => {
  const numbers = new Float64Array(points.length * 2);
  // A plain loop: taking pairs apart costs ten times as much, and a finger waits for it.
  for (let place = 0; place < points.length; place += 1) {
    const point = points[place]!;
    numbers[place * 2] = point[0];
    // A gap comes as null.
    numbers[place * 2 + 1] = point[1] ?? Number.NaN;
  }
  return numbers;
};

export const shownOf = ({ reach = [0, 1] }: ChartPlan, { start, end }: ZoomWindow): Reach => {
  const span = reach[1] - reach[0];
  return [reach[0] + (span * start) / 100, reach[0] + (span * end) / 100];
};

/** Only what another zoom changes: the library looks through all that it is given, and a finger waits for it. */
export const shownParts = (plan: ChartPlan, windows: Windows, width: number) => {
  const { series, dataZoom } = plan.option as Record<string, Options> & ChartPlan['option'];
  const [from, to] = shownOf(plan, windows.x);
  return {
    series: series.map(({ id }, index): Options => {
      const line = plan.lines?.[index];
      return line ? { id, dimensions: ['x', 'y'], data: flat(thinned(line, from, to, width)) } : { id };
    }),
    dataZoom: Array.isArray(dataZoom)
      ? dataZoom.map(({ id }: Options): Options => ({ id, ...windows[id as ZoomAxis] }))
      : [],
    ...(plan.xAxisFor && { xAxis: plan.xAxisFor([from, to]) }),
    ...(plan.yAxisFor && { yAxis: plan.yAxisFor([from, to]) }),
    ...(plan.tipFor && { tooltip: { formatter: plan.tipFor((to - from) / width) } }),
  };
};

/** Everything, for a chart that is drawn anew. */
export const wholeOption = (plan: ChartPlan, windows: Windows, width: number): Options => {
  const { series, xAxis, yAxis, tooltip, dataZoom, ...others } = plan.option as Record<string, Options> &
    ChartPlan['option'];
  const parts = shownParts(plan, windows, width);
  return {
    ...others,
    series: series.map((entry, index) => ({ ...entry, ...parts.series[index] })),
    dataZoom: parts.dataZoom.map((part, index) => ({ ...(dataZoom as unknown as Options[])[index], ...part })),
    xAxis: parts.xAxis ? { ...xAxis, ...parts.xAxis } : xAxis,
    yAxis: parts.yAxis ? { ...yAxis, ...parts.yAxis } : yAxis,
    tooltip: parts.tooltip ? { ...tooltip, ...parts.tooltip } : tooltip,
  };
};
