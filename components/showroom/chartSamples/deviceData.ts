/*
 * Makes the sample datapoints of one device and their readings. Each datapoint carries a middle
 * and a swing, from which history makes its curve; the rows take just the latest reading and leave
 * these two out. Times leave here in microseconds, while nowMs and history count in milliseconds.
 */
import type { DatapointRow } from '@/components/webview/contracts/deviceData';
import type { DatapointRecord } from '@/core/records/datapoint';
import { history, type Pair } from './signal';

interface Datapoint extends DatapointRecord {
  middle: number;
  swing: number;
}

const row = (
  dpid: number,
  dp_name: string,
  unit: string,
  middle: number,
  swing: number,
  datatype = 'float',
): Datapoint => ({
  dpid,
  dp_name,
  datapoint_type: `SNS_${dpid}`,
  sensor_type: 'sns',
  unit,
  datatype,
  is_live: dpid < 5,
  sequence_id: dpid,
  middle,
  swing,
});

export const datapoints: readonly Datapoint[] = [
  row(1, 'Total vibration energy', 'mm/s', 4.2, 1.6),
  row(2, 'Surface temperature', 'Celsius', 52, 9),
  row(3, 'Case temperature', 'Celsius', 41, 6),
  row(4, 'Humidity', '%', 38, 12),
  row(5, 'Battery', '%', 71, 2),
  row(6, 'State', '', 0, 0, 'string'),
];

export const readingsOf = (dpid: number, nowMs: number, points: number): (Pair | [number, string])[] => {
  // An unknown dpid gets the first datapoint's unit of values, but still its own number as the
  // seed.
  const datapoint = datapoints.find(own => own.dpid === dpid) ?? datapoints[0]!;
  // A text has no curve, so there is one reading, however many points are asked for.
  if (datapoint.datatype === 'string') return [[nowMs * 1000, 'RUNNING']];
  // Up to 300 points lie a second apart, which is 5 minutes at most; above that they lie two
  // minutes apart, so that 720 points cover a day.
  return history(points, dpid, { endMs: nowMs, stepMs: points > 300 ? 120_000 : 1000, ...datapoint }).map(
    ([time, value]): Pair => [time * 1000, value],
  );
};

export const datapointRows = (nowMs: number): DatapointRow[] =>
  datapoints.map(({ middle: _middle, swing: _swing, ...data }) => {
    const [time, value] = readingsOf(data.dpid, nowMs, 1).at(-1) ?? [];
    return { data, time, value, peak_amplitude: '', frequency_at_peak_amp: '' };
  });
