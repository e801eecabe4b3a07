// One drawn chart: fits it to its room, thins its long lines to what can be seen, and lets fingers zoom it.
import { type Chart, createChart, fitCanvas } from './echarts';
import { keepTip } from './keepTip';
import type { ChartPlan, MakePlan, Options, Reach, ZoomAxis } from './plan';
import { type Point, thinned } from './thinning';
import { zoomByFingers } from './zoomByFingers';
import { isWhole, wholeRange, type ZoomWindow } from './zoomWindow';

export interface ChartBoxOptions {
  onZoomed?: (isZoomed: boolean) => void;
}

export interface ChartBox {
  readonly chart: Chart;
  draw: (makePlan: MakePlan) => void;
  showAll: () => void;
  /** Opens the box with the readings at a place on the canvas. */
  pointAt: (x: number, y: number) => void;
  close: () => void;
}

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

type Windows = Record<ZoomAxis, ZoomWindow>;

const wholeChart: Windows = { x: wholeRange, y: wholeRange };

interface ZoomEvent extends Partial<ZoomWindow> {
  dataZoomId?: ZoomAxis;
  batch?: ZoomEvent[];
}

export const createChartBox = (element: HTMLElement, { onZoomed }: ChartBoxOptions = {}): ChartBox => {
  const chart = createChart(element);
  const tip = keepTip(chart);
  let makePlan: MakePlan | null = null;
  let plan: ChartPlan | null = null;
  let windows = wholeChart;
  let frame = 0;

  const shownOf = ({ reach = [0, 1] }: ChartPlan): Reach => {
    const span = reach[1] - reach[0];
    return [reach[0] + (span * windows.x.start) / 100, reach[0] + (span * windows.x.end) / 100];
  };

  // What depends on how far the user has zoomed in.
  const zoomedParts = (own: ChartPlan): { series: Options[]; xAxis?: Options; tooltip?: Options } => {
    const shown = shownOf(own);
    const series = own.option.series.map((entry, index) => {
      const line = own.lines?.[index];
      return line ? { ...entry, dimensions: ['x', 'y'], data: flat(thinned(line, shown[0], shown[1], chart.getWidth())) } : entry;
    });
    const { xAxis, tooltip } = own.option as Record<string, Options>;
    return {
      series,
      ...(own.xAxisFor && { xAxis: { ...xAxis, ...own.xAxisFor(shown) } }),
      ...(own.tipFor && { tooltip: { ...tooltip, formatter: own.tipFor((shown[1] - shown[0]) / chart.getWidth()) } }),
    };
  };

  const zoomModels = ({ option: { dataZoom } }: ChartPlan): Options[] =>
    Array.isArray(dataZoom) ? dataZoom.map((model: Options) => ({ ...model, ...windows[model.id as ZoomAxis] })) : [];

  const redraw = () => {
    if (!makePlan || chart.getWidth() === 0) return;
    plan = makePlan({ width: chart.getWidth(), height: chart.getHeight() });
    chart.setOption({ ...plan.option, dataZoom: zoomModels(plan), ...zoomedParts(plan) }, { notMerge: true });
    tip.renew();
  };

  const zoomTo = (next: Partial<Windows>) => {
    windows = { ...windows, ...next };
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(() => {
      if (!plan) return;
      chart.setOption({ dataZoom: zoomModels(plan), ...(plan.lines || plan.xAxisFor ? zoomedParts(plan) : {}) });
      onZoomed?.(!isWhole(windows.x) || !isWhole(windows.y));
    });
  };

  // The slider's own moves.
  chart.on('datazoom', event => {
    const { batch, start, end } = event as ZoomEvent;
    const moved = batch?.[0] ?? { start, end };
    if (moved.start !== undefined && moved.end !== undefined) zoomTo({ x: { start: moved.start, end: moved.end } });
  });

  const stopFingers = zoomByFingers(chart, () => ({ axes: plan?.zoomAxes ?? [], windows, leastSpan: plan?.leastZoomSpan ?? 1 }), zoomTo);
  const watcher = new ResizeObserver(() => {
    if (element.clientWidth === chart.getWidth() && element.clientHeight === chart.getHeight()) return;
    // The chart's own way would draw it once for the new size and once more for its new plan.
    fitCanvas(chart, { width: element.clientWidth, height: element.clientHeight });
    redraw();
  });
  watcher.observe(element);

  return {
    chart,
    draw: next => {
      makePlan = next;
      redraw();
    },
    showAll: () => zoomTo(wholeChart),
    pointAt: tip.moveTo,
    close: () => {
      cancelAnimationFrame(frame);
      stopFingers();
      watcher.disconnect();
      tip.close();
      chart.dispose();
    },
  };
};
