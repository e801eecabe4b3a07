import type { Chart } from '../../charts/echarts';
import { pickEvent } from './pickEvent';

// Ten pixels a step, upwards from a floor at 100.
const chart = {
  convertFromPixel: (_finder: object, [x, y]: [number, number]) => [x / 10, (100 - y) / 10],
  convertToPixel: (_finder: object, [x, y]: [number, number]) => [x * 10, 100 - y * 10],
  containPixel: (_finder: string, [, y]: [number, number]) => y <= 100,
} as unknown as Chart;

const look = { key: 'k', name: 'n', colour: '#000000', unit: 'g' };
const events = { nbDPID: 'n1', deviceID: 7, eventIDs: [1, 2, 3], speedHzList: [25, 26] };
const lines = [
  { ...look, points: [[5, 5]] as const },
  {
    ...look,
    points: [
      [1, 1],
      [5, 4],
      [9, 1],
    ] as const,
    events,
  },
];

test.each([
  [
    'the nearest event, though a trace lies nearer',
    50,
    50,
    { event: { eventID: 2, deviceID: 7, nbDPID: 'n1', speedHz: 26 }, x: 50, y: 60 },
  ],
  [
    'an event without a speed',
    95,
    95,
    { event: { eventID: 3, deviceID: 7, nbDPID: 'n1', speedHz: null }, x: 90, y: 90 },
  ],
  [
    'the event nearest in time far from all points, though another point lies higher',
    71,
    5,
    { event: { eventID: 3, deviceID: 7, nbDPID: 'n1', speedHz: null }, x: 90, y: 90 },
  ],
  ['nothing out of reach on the labels below', 50, 125, null],
])('a touch picks %s', (_what, x, y, expected) => expect(pickEvent(chart, lines, x, y)).toEqual(expected));
