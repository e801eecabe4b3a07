// What phones read beside a machine and sent here. All recordings of one read are one more event of their sensor.
import type { Device } from '../assets/records';
import { invalid } from '../core/errors';
import { filledText, isRecord, list, number, numbers } from '../core/fields';
import { inWorld } from '../core/world';
import { datapointsOf } from '../plant/datapoints';
import { tonesIn } from './charts';
import type { Tone } from './machine';
import { fromInches } from './units';

type Read = { energy?: number; tones: Map<string, Tone[]> };

const reads = inWorld(() => new Map<number, Map<number, Read>>());

/** The number of such an event is the millisecond in which it began, far above those of the regular ones. */
export const isFromPhone = (event: number) => event > 1_000_000_000;

function readAt(sensor: Device, startUs: number): Read {
  const ofSensor = reads().get(sensor.id) ?? new Map<number, Read>();
  reads().set(sensor.id, ofSensor);
  const event = Math.floor(startUs / 1000);
  const read = ofSensor.get(event) ?? { tones: new Map<string, Tone[]>() };
  ofSensor.set(event, read);
  return read;
}

function datapointIn(sensor: Device, holder: unknown) {
  const dpid = number(holder, 'dpid');
  const datapoint = datapointsOf(sensor).find(one => one.dpid === dpid);
  if (!datapoint) throw invalid(`${sensor.name} has no datapoint ${dpid}`);
  return datapoint;
}

function takeRecording(sensor: Device, reply: unknown) {
  const data = isRecord(reply) ? reply.data : undefined;
  const settings = isRecord(data) ? data.custom_settings : undefined;
  const { dp_name } = datapointIn(sensor, data);
  const block = Buffer.from(filledText(data, 'sample_block'), 'base64');
  const multiplier = number(settings, 'multiplier');
  const samples = Array.from({ length: block.length >> 1 }, (_, at) => block.readInt16LE(2 * at) * multiplier);
  const tones = tonesIn(samples, number(settings, 'sampling_freq'));
  readAt(sensor, number(settings, 'start_ts')).tones.set(dp_name, tones);
}

function takeEnergy(sensor: Device, reply: unknown) {
  for (const value of list(reply, 'data')) {
    datapointIn(sensor, value);
    const [overall] = numbers(value, 'value_arr');
    if (overall === undefined) throw invalid('value_arr must begin with the overall energy');
    readAt(sensor, number(value, 'ts')).energy = overall;
  }
}

/** `BULK` is the sensor's own reply with a recording, `NON_BULK` the energy that the phone worked out. */
export function takePhoneReading(sensor: Device, body: unknown) {
  const kind = filledText(body, 'data_type');
  const reply = isRecord(body) ? body.data : undefined;
  if (kind === 'BULK') takeRecording(sensor, reply);
  else if (kind === 'NON_BULK') takeEnergy(sensor, reply);
  else throw invalid('data_type must be BULK or NON_BULK');
}

export const phoneEventsOf = (sensor: Device): number[] => [...(reads().get(sensor.id)?.keys() ?? [])];

/** Undefined for what was not recorded then. */
export const phoneTonesOf = (sensorId: number, event: number, datapointName: string): Tone[] | undefined =>
  reads().get(sensorId)?.get(event)?.tones.get(datapointName);

export function phoneEnergyOf(sensorId: number, event: number, unit: string): number | undefined {
  const energy = reads().get(sensorId)?.get(event)?.energy;
  return energy === undefined ? undefined : fromInches(energy, unit);
}
