// One drawn chart: fits it to its room, thins its long lines to what can be seen, and lets fingers zoom it.
import { type Chart, createChart, fitCanvas } from './echarts';
import { keepTip } from './keepTip';
import type { ChartPlan, MakePlan, Reach, ZoomAxis } from './plan';
import { shownOf, shownParts, wholeOption, type Windows } from './shownParts';
import { zoomByFingers } from './zoomByFingers';
import { isWhole, wholeRange, type ZoomWindow } from './zoomWindow';

export interface ChartBoxOptions {
  onZoomed?: (isZoomed: boolean) => void;
  /** After each drawing, with the stretch of the x axis that now shows. */
  onDrawn?: (shown: Reach) => void;
  /** Before the user's own fingers move the view. */
  onMoved?: () => void;
  /** One finger moves the view, unless it has something else to do. */
  mayPan?: () => boolean;
}

export interface ChartBox {
  readonly chart: Chart;
  draw: (makePlan: MakePlan) => void;
  showAll: () => void;
  /** Shows just this stretch of the x axis. */
  showReach: (shown: Reach) => void;
  /** Opens the box with the readings at a place on the canvas. */
  pointAt: (x: number, y: number) => void;
  hideTip: () => void;
  close: () => void;
}

const wholeChart: Windows = { x: wholeRange, y: wholeRange };

interface ZoomEvent extends Partial<ZoomWindow> {
  dataZoomId?: ZoomAxis;
  batch?: ZoomEvent[];
}

export const createChartBox = (element: HTMLElement, options: ChartBoxOptions = {}): ChartBox => {
  const chart = createChart(element);
  const tip = keepTip(chart);
  let makePlan: MakePlan | null = null;
  let plan: ChartPlan | null = null;
  let windows = wholeChart;
  let frame = 0;

  const redraw = () => {
    if (!makePlan || chart.getWidth() === 0) return;
    plan = makePlan({ width: chart.getWidth(), height: chart.getHeight() });
    chart.setOption(wholeOption(plan, windows, chart.getWidth()), { notMerge: true });
    tip.renew();
    options.onDrawn?.(shownOf(plan, windows.x));
  };

  const zoomTo = (next: Partial<Windows>) => {
    windows = { ...windows, ...next };
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(() => {
      if (!plan) return;
      chart.setOption(shownParts(plan, windows, chart.getWidth()));
      options.onZoomed?.(!isWhole(windows.x) || !isWhole(windows.y));
      options.onDrawn?.(shownOf(plan, windows.x));
    });
  };

  const moveTo = (next: Partial<Windows>) => {
    options.onMoved?.();
    zoomTo(next);
  };

  // The slider's own moves.
  chart.on('datazoom', event => {
    const { batch, start, end } = event as ZoomEvent;
    const moved = batch?.[0] ?? { start, end };
    if (moved.start !== undefined && moved.end !== undefined) moveTo({ x: { start: moved.start, end: moved.end } });
  });

  const stopFingers = zoomByFingers(
    chart,
    () => ({ axes: plan?.zoomAxes ?? [], windows, leastSpan: plan?.leastZoomSpan ?? 1 }),
    moveTo,
    options.mayPan,
  );
  const watcher = new ResizeObserver(() => {
    if (element.clientWidth === chart.getWidth() && element.clientHeight === chart.getHeight()) return;
    // The library's own resize would draw the chart twice: once for the new size and once for its new plan.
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
    showReach: ([from, to]) => {
      const [start, end] = plan?.reach ?? [from, to];
      const share = (x: number) => Math.min(100, Math.max(0, ((x - start) / (end - start || 1)) * 100));
      zoomTo({ x: { start: share(from), end: share(to) } });
    },
    pointAt: tip.moveTo,
    hideTip: tip.hide,
    close: () => {
      cancelAnimationFrame(frame);
      stopFingers();
      watcher.disconnect();
      tip.close();
      chart.dispose();
    },
  };
};
