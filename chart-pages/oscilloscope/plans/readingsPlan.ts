// Single readings as they come in, on the clock's time.
import type { ChartPlan, Reach, Room } from '../../charts/plan';
import { ticksOf } from '../../format/ticks';
import { fullTime } from '../../format/time';
import { timeAxis, timeLabels } from '../../records/xAxis';
import { zoomModel } from '../../records/zoom';
import type { PageState } from '../state/types';
import { frameOptions, type Line, lineSeries, tooltip, yAxis } from './shared';

const shownReadings = { portrait: 12, landscape: 24 };

/** The stretch of time that shows the newest readings, with room for the next one. */
export const newestReach = ({ series, intervalMs, isLandscape }: PageState): Reach => {
  const lastMs = (series[0]?.points.at(-1)?.[0] ?? Date.now() * 1000) / 1000;
  const count = isLandscape ? shownReadings.landscape : shownReadings.portrait;
  return [lastMs - intervalMs * (count - 1), lastMs + intervalMs];
};

/**
 * At least the range in which such readings usually move: if small noise filled the chart, it would look like a fault.
 */
const usualRange = ({ series, normalOperationDelta }: PageState): Reach => {
  const values = series[0]?.points.map(([, value]) => value) ?? [];
  const middle = values[0] ?? 0;
  const [low, high] = [Math.min(middle, ...values), Math.max(middle, ...values)];
  const room = normalOperationDelta || Math.max(1, Math.abs(middle) * 0.1);
  const [from, to] = [Math.min(middle - room, low - room / 10), Math.max(middle + room, high + room / 10)];
  const ticks = ticksOf({ min: from, max: to }, 5);
  const step = (ticks[1] ?? to) - (ticks[0] ?? from) || 1;
  return [Math.floor(from / step) * step, Math.ceil(to / step) * step];
};

export const readingsPlan = (state: PageState, lines: readonly Line[], room: Room): ChartPlan => {
  const [newestFrom, newestTo] = newestReach(state);
  const first = lines[0]?.points[0]?.[0] ?? newestFrom;
  const reach: Reach = [Math.min(first, newestFrom), newestTo];
  const [min, max] = usualRange(state);
  return {
    reach,
    zoomAxes: ['x'],
    leastZoomSpan: 2,
    lines: lines.map(({ points }) => points),
    xAxisFor: timeLabels(room, false),
    option: {
      ...frameOptions(),
      tooltip: tooltip(state, lines, state.unit, fullTime),
      dataZoom: [zoomModel('x')],
      xAxis: timeAxis({}, reach),
      yAxis: { ...yAxis(state.unit, room), min, max },
      series: lineSeries(lines).map(series => ({ ...series, showSymbol: true, symbolSize: 4 })),
    },
  };
};
