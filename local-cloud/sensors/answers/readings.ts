// Live readings: single values, and recordings with all their samples.
import { builtInAllODREnabledProfile } from '../../../features/device/live/builtInProfile';
import { modules } from '../packets';
import type { Sensor } from '../sensor';
import { samplesOf, singleValues } from './signals';
import type { Answer, Request } from './types';

type Datapoint = { dpid: number; datapoint_type: string; odr?: number };
type Port = {
  port: string;
  config: {
    datapoints: Datapoint[];
    common_properties?: { samples_count?: number; sampling_frequency?: number };
  };
};
/**
 * What one request measures, gathered by find: the datapoint, the port it belongs to, and the rate
 * and number of its samples.
 */
type Measured = { datapoint: Datapoint; port: string; rate: number; count: number };

const portsOf = (profile: unknown) =>
  (profile as { profile_objects?: { sensor_config?: Port[] } } | undefined)?.profile_objects?.sensor_config ?? [];

const microphoneRate = 80_000;
const isRecorded = (port: string) => port === 'SNS_ACCELEROMETER' || port === 'SNS_MIC_STRUCT_BORNE';

/** A sensor that was never set up knows the profile that the app brings along, too. */
function find({ state }: Sensor, { dpid }: Request): Measured | undefined {
  const ports = portsOf(state.profile);
  // The sensor's own ports come first in the loop below and the first match returns, so its own
  // profile wins over the built-in one for the same dpid.
  const builtIn = state.prov_state === 'unprovisioned' ? portsOf(builtInAllODREnabledProfile) : [];
  for (const { port, config } of [...ports, ...builtIn])
    for (const datapoint of config.datapoints) {
      // The request's dpid may be a number or its text, as "12" matches 12. A missing one becomes
      // NaN, which equals nothing, so the search ends with undefined.
      if (datapoint.dpid !== Number(dpid)) continue;
      const { samples_count: count = 4096, sampling_frequency: frequency } = config.common_properties ?? {};
      // The datapoint's own odr goes before the frequency of its port; with neither, the
      // microphone's rate applies.
      return { datapoint, port, rate: datapoint.odr ?? frequency ?? microphoneRate, count };
    }
  return undefined;
}

const nowUs = ({ state }: Sensor) => (Date.now() + state.clockOffsetMs) * 1000;

function record(sensor: Sensor, { datapoint, port, rate, count }: Measured) {
  const isMicrophone = port !== 'SNS_ACCELEROMETER';
  // One raw step in physical units. For the accelerometer it is 16 / 32768, so an amplitude of 0.5
  // becomes 1024 raw steps, and the reader multiplies by the same factor to get 0.5 back.
  const multiplier = (isMicrophone ? 1 : 16) / 32_768;
  const signal = isMicrophone ? 'microphone' : (/ACC_([XYZ])_/.exec(datapoint.datapoint_type)?.[1] ?? 'X');
  const samples = samplesOf(signal, rate, count, multiplier);
  const ts = sensor.nextStamp(nowUs(sensor));
  return {
    dpid: datapoint.dpid,
    ts,
    custom_settings: { multiplier, start_ts: ts, packet_ts: ts, txn_id: sensor.nextTransaction(), sampling_freq: rate },
    sample_block: Buffer.from(samples.buffer).toString('base64'),
  };
}

const transferS: Record<number, number> = { 25600: 3.8, 3200: 3.5, 800: 3.1, 400: 0.02, 100: 2.8, 80000: 3.8 };

function delayOf(sensor: Sensor, request: Request): number {
  const measured = find(sensor, request);
  if (!measured || !isRecorded(measured.port)) return 1000 * sensor.state.timeScale;
  const { rate, count, datapoint } = measured;
  // 4096 samples at 25600 per second take 0.95 * 4096 / 25600 = 0.152 s; with the 3.8 s of
  // transfer that makes 3952 ms before scaling.
  const recordingS = (0.95 * count) / rate;
  // Asking isNew also marks the reading as served, so the delay must be worked out just once per
  // request. Older firmware never gets to that call.
  const isThere = !sensor.state.isLegacy && !sensor.recordings.isNew(rate, datapoint.dpid);
  const seconds = (isThere ? 0 : recordingS) + (sensor.state.isLegacy ? 3 : (transferS[rate] ?? 3));
  return seconds * 1000 * sensor.state.timeScale;
}

const sensorData: Answer = {
  modules: [modules.SensorDataLogger],
  delayMs: delayOf,
  reply: (sensor, request) => {
    const measured = find(sensor, request);
    if (!measured) return { error_code: 1 };
    const { datapoint, port } = measured;
    if (isRecorded(port)) return { mode: 'oneshot', data: record(sensor, measured) };
    const value = singleValues[port]?.(Date.now() / 1000) ?? 0;
    return { mode: 'oneshot', data: { dpid: datapoint.dpid, ts: sensor.nextStamp(nowUs(sensor)), value } };
  },
};

export const readingAnswers = { m2d_sensor_data: sensorData };
