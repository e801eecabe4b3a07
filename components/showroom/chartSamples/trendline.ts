/*
 * Generates trend lines and a slower temperature trace that both end at the nowMs passed in, with
 * readings drawn from history under fixed seeds.
 */
import type { TrendlineData, VATraceSeries } from '@/components/webview/contracts/trendline';
import { history } from './signal';

const hourMs = 3_600_000;

/** Three directions of one sensor, with an event for every point. */
export const trendlineData = (nowMs: number, points = 1700): TrendlineData => ({
  trendlineDPIDData: ['Axial', 'Horizontal', 'Vertical'].map((name, index) => {
    // Seeds 40 to 42 and middles 2.2, 3.5 and 4.8 keep the three lines apart.
    const data = history(points, index + 40, { endMs: nowMs, stepMs: hourMs, middle: 2.2 + index * 1.3, swing: 1.2 });
    // speedHzList and eventIDs run parallel to data, one entry per point. Event ids start at 1, so
    // selectedEventID, which is points - 300 (1400 by default), names an existing event when more
    // than 300 points are asked for.
    return {
      nbDPID: String(500 + index),
      deviceID: 100,
      color: ['#2e639e', '#e58a2b', '#1fa3a8'][index] ?? '',
      name: `Pump 4 ${name}`,
      nbDpidKey: `100_${500 + index}`,
      index: index + 1,
      data,
      speedHzList: data.map(() => 24.6),
      eventIDs: data.map((_point, place) => place + 1),
      chartCustomizationType: 'va',
    };
  }),
  yAxisUnit: 'mm/s',
  peakFrequency: 24.6,
  freqUnit: 'Hz',
  currentValueType: 'Peak',
  targetValueType: 'Peak',
  selectedEventID: points - 300,
  selectedSeriesNBDpidKeys: [],
});

export const traceData = (nowMs: number): VATraceSeries[] => [
  {
    dpidKey: '100_900',
    dpid: 900,
    name: 'Pump 4 - Case temperature',
    color: '',
    unit: '°C',
    data: history(800, 60, { endMs: nowMs, stepMs: 2 * hourMs, middle: 48, swing: 9 }),
  },
];
