// How the measured values of the plant run over time. A value follows from sensor, datapoint and time alone,
// so that every chart, table and live message tells the same.
import type { Device } from '../assets/records';
import type { Datapoint } from '../plant/datapoints';
import { usedCharge } from './batteries';

/** Middle, daily swing and scatter. */
type Course = [middle: number, swing: number, scatter: number];

const vibration: Course = [0.6, 0.12, 0.25];

const courses: Record<string, Course> = {
  sns_accelerometer: vibration,
  sns_narrowband: [0.25, 0.05, 0.1],
  sns_total_vibration_energy: [1.1, 0.2, 0.4],
  SNS_TEMP_SURFACE: [46, 7, 1],
  SNS_TEMP_ENV: [28, 5, 0.6],
  SNS_HMD: [55, 9, 2],
  sns_mic_struct_borne: [12, 2, 4],
  sns_mic_airborne: [68, 5, 6],
  sns_csq: [-78, 3, 8],
  sns_rsrq: [-11, 1, 4],
  sns_bat_time: [41_000, 0, 900],
  external: [120, 25, 6],
};

const vibrating = new Set([
  'sns_accelerometer',
  'sns_narrowband',
  'sns_total_vibration_energy',
  'sns_mic_struct_borne',
]);
const strength = { ALERT_NONE: 1, ALERT_WARNING: 1.5, ALERT_ERROR: 2.2, ALERT_FATAL: 3 };
const states = ['Running', 'Running', 'Idle', 'Stopped'];
const dayMs = 86_400_000;

/** From 0 to 1, the same for the same numbers. */
function scatterOf(dpid: number, step: number): number {
  let bits = Math.imul(dpid, 2654435761) ^ Math.imul(step, 1597334677);
  bits = Math.imul(bits ^ (bits >>> 15), 2246822519);
  return ((bits ^ (bits >>> 13)) >>> 0) / 4294967296;
}

const drift = 600_000;

/** Around 0: mostly a slow drift, with a little that jumps from second to second. */
function noiseAt(dpid: number, timeMs: number): number {
  const place = timeMs / drift;
  const before = scatterOf(dpid, Math.floor(place));
  const after = scatterOf(dpid, Math.floor(place) + 1);
  const slow = before + (after - before) * (place % 1);
  return 0.8 * slow + 0.2 * scatterOf(dpid, Math.floor(timeMs / 1000)) - 0.5;
}

const rounded = (value: number) => Math.round(value * 1000) / 1000;

export function valueAt(
  sensor: Device,
  { dpid, datapoint_type, sensor_type, datatype }: Datapoint,
  timeMs: number,
): number | string {
  if (datatype === 'string')
    return states[Math.floor(scatterOf(dpid, Math.floor(timeMs / 3_600_000)) * states.length)]!;
  if (datapoint_type === 'SNS_BAT_ACCUM') return rounded(usedCharge(sensor, timeMs));
  const [middle, swing, scatter] = courses[datapoint_type] ?? courses[sensor_type] ?? vibration;
  const own = 0.85 + 0.3 * scatterOf(dpid, 0);
  const daily = Math.sin((timeMs / dayMs + scatterOf(dpid, 1)) * 2 * Math.PI);
  const value = middle * own + swing * daily + scatter * noiseAt(dpid, timeMs);
  return rounded(vibrating.has(sensor_type) ? value * strength[sensor.alert_level] : value);
}

/** Where the spectrum of a recording is highest: near the speed of the machine. */
export const peakFrequencyAt = (dpid: number, timeMs: number): number =>
  rounded(49 + scatterOf(dpid, Math.floor(timeMs / 1000)));
