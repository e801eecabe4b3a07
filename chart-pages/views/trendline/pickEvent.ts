import type { Chart } from '../../charts/echarts';
import { placeOf } from '../../charts/thinning';
import type { TrendLine } from './trendLines';

export interface PickedEvent {
  eventID: unknown;
  deviceID: unknown;
  nbDPID: unknown;
  speedHz: unknown;
}

export interface Pick {
  event: PickedEvent;
  /** Where its point stands on the canvas. */
  x: number;
  y: number;
}

const fingerReach = 32;

/** The event whose point lies nearest to a touch. Traces stand for no event. */
export const pickEvent = (chart: Chart, lines: readonly TrendLine[], x: number, y: number): Pick | null => {
  let found: Pick | null = null;
  let distance = fingerReach;
  lines.forEach(({ points, events }, seriesIndex) => {
    if (!events) return;
    const at = (offset: number) => (chart.convertFromPixel({ seriesIndex }, [x + offset, y]) as [number, number])[0];
    const last = Math.min(points.length, placeOf(points, at(fingerReach)) + 1);
    for (let place = placeOf(points, at(-fingerReach)); place < last; place += 1) {
      const [left, top] = chart.convertToPixel({ seriesIndex }, [...points[place]!]) as [number, number];
      const away = Math.hypot(left - x, top - y);
      if (away >= distance) continue;
      distance = away;
      const event = {
        eventID: events.eventIDs[place] ?? null,
        deviceID: events.deviceID ?? null,
        nbDPID: events.nbDPID,
        speedHz: events.speedHzList[place],
      };
      found = { event, x: left, y: top };
    }
  });
  return found;
};
