import type { PickedEvent } from '@/components/webview/contracts/trendline';
import type { Chart } from '../../charts/echarts';
import { placeOf } from '../../charts/thinning';
import type { TrendLine } from './trendLines';

export interface Pick {
  event: PickedEvent;
  /** Where its point stands on the canvas. */
  x: number;
  y: number;
}

const fingerReach = 32;

const eventAt = ({ events, points }: TrendLine, place: number): PickedEvent | null =>
  events && points[place]
    ? {
        eventID: events.eventIDs[place] ?? null,
        deviceID: events.deviceID,
        nbDPID: events.nbDPID,
        speedHz: events.speedHzList[place] ?? null,
      }
    : null;

/** The newest event of the lines, or the one nearest to a moment. */
export const eventToStartWith = (lines: readonly TrendLine[], momentMs: number | null): PickedEvent | null => {
  let found: PickedEvent | null = null;
  let distance = Infinity;
  for (const line of lines) {
    if (!line.events) continue;
    const after = momentMs === null ? line.points.length - 1 : placeOf(line.points, momentMs);
    for (const place of [after - 1, after]) {
      const point = line.points[place];
      const away = point ? Math.abs((momentMs ?? Number.MAX_SAFE_INTEGER) - point[0]) : Infinity;
      if (away >= distance) continue;
      distance = away;
      found = eventAt(line, place);
    }
  }
  return found;
};

/**
 * The event whose point lies nearest to a touch. A touch that is far from all points means the event nearest in time,
 * whose readings the box tells. Traces stand for no event.
 */
export const pickEvent = (chart: Chart, lines: readonly TrendLine[], x: number, y: number): Pick | null => {
  let found: Pick | null = null;
  let distance = chart.containPixel('grid', [x, y]) ? Infinity : fingerReach;
  lines.forEach((line, seriesIndex) => {
    const { points, events } = line;
    if (!events) return;
    const at = (offset: number) => (chart.convertFromPixel({ seriesIndex }, [x + offset, y]) as [number, number])[0];
    const last = Math.min(points.length, placeOf(points, at(fingerReach)) + 1);
    for (let place = Math.max(0, placeOf(points, at(-fingerReach)) - 1); place < last; place += 1) {
      const [left, top] = chart.convertToPixel({ seriesIndex }, [...points[place]!]) as [number, number];
      const straight = Math.hypot(left - x, top - y);
      const away = straight < fingerReach ? straight : fingerReach + Math.abs(left - x);
      if (away >= distance) continue;
      const event = eventAt(line, place);
      if (!event) continue;
      distance = away;
      found = { event, x: left, y: top };
    }
  });
  return found;
};
