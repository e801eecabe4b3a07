// One drawn chart: fits it to its room, thins its long lines to what can be seen, and tells when it is zoomed.
import { type Chart, createChart, shownRange } from './echarts';
import type { ChartPlan, MakePlan, Room } from './plan';
import { thinned } from './thinning';

export interface ChartBoxOptions {
  onZoomed?: (isZoomed: boolean) => void;
}

export interface ChartBox {
  readonly chart: Chart;
  draw: (makePlan: MakePlan) => void;
  showAll: () => void;
  /** How long the stretch along x is that shows now. */
  shownSpan: () => number;
  close: () => void;
}

interface ZoomWindow {
  start: number;
  end: number;
}

const wholeRange: ZoomWindow = { start: 0, end: 100 };

export const createChartBox = (element: HTMLElement, { onZoomed }: ChartBoxOptions = {}): ChartBox => {
  const chart = createChart(element);
  let makePlan: MakePlan | null = null;
  let plan: ChartPlan | null = null;
  let zoom = wholeRange;

  const room = (): Room => ({ width: chart.getWidth(), height: chart.getHeight() });

  const thinnedSeries = ({ option, lines }: ChartPlan, range: readonly [number, number]) =>
    option.series.map((series, index) => {
      const line = lines[index];
      return line ? { ...series, data: thinned(line, range[0], range[1], chart.getWidth()) } : series;
    });

  const visible = ({ reach = [0, 1] }: ChartPlan): [number, number] => {
    const span = reach[1] - reach[0];
    return [reach[0] + (span * zoom.start) / 100, reach[0] + (span * zoom.end) / 100];
  };

  const redraw = () => {
    if (!makePlan || chart.getWidth() === 0) return;
    plan = makePlan(room());
    const dataZoom = Array.isArray(plan.option.dataZoom) ? plan.option.dataZoom.map((entry: object) => ({ ...entry, ...zoom })) : undefined;
    chart.setOption({ ...plan.option, dataZoom, series: thinnedSeries(plan, visible(plan)) }, { notMerge: true });
  };

  chart.on('datazoom', () => {
    const [state] = (chart.getOption().dataZoom ?? []) as ZoomWindow[];
    if (!state || !plan) return;
    zoom = { start: state.start, end: state.end };
    onZoomed?.(zoom.start > 0.01 || zoom.end < 99.99);
    if (plan.lines.some(line => line)) chart.setOption({ series: thinnedSeries(plan, shownRange(chart, 'xAxis') ?? visible(plan)) });
  });

  const watcher = new ResizeObserver(() => {
    chart.resize();
    redraw();
  });
  watcher.observe(element);

  return {
    chart,
    draw: next => {
      makePlan = next;
      redraw();
    },
    shownSpan: () => {
      const range = shownRange(chart, 'xAxis');
      return range ? range[1] - range[0] : 0;
    },
    showAll: () => chart.dispatchAction({ type: 'dataZoom', ...wholeRange }),
    close: () => {
      watcher.disconnect();
      chart.dispose();
    },
  };
};
