// When the sensors of modelled machines measured, and how fast the machines ran then.
import type { Device } from '../assets/records';
import { inWorld } from '../core/world';
import { datapointsOf } from '../plant/datapoints';
import { eventTimeMs, lastEventBefore, trueSpeedHz } from './machine';
import { isFromPhone, phoneEventsOf } from './phoneReadings';

/** Kept for ninety days and a little. */
const keptEvents = 400;

const speeds = inWorld(() => new Map<string, number>());
const newestAtStart = inWorld(() => lastEventBefore(Date.now()));

/** Some events a few weeks back have faults on purpose, to show how an app deals with them. */
export const isBroken = (event: number) => event === newestAtStart() - 200;
export const isEmpty = (event: number) => event === newestAtStart() - 204;
export const lacksAnOrbit = (event: number) => event === newestAtStart() - 208;

const hasMicrophone = (sensor: Device) =>
  datapointsOf(sensor).some(({ sensor_type }) => sensor_type === 'sns_mic_struct_borne');

/** Where there is a microphone, every fourth event is its. */
export const isSound = (sensor: Device, event: number) =>
  !isFromPhone(event) && event % 4 === 1 && hasMicrophone(sensor);

/** Some events come without a speed: the tachometer had stopped, or there was none. */
export function speedOf(sensorId: number, event: number): number | null {
  const corrected = speeds().get(`${sensorId} ${event}`);
  if (corrected !== undefined) return corrected;
  if (isFromPhone(event)) return null;
  if (event % 9 === 4) return 0;
  return event % 13 === 6 ? null : trueSpeedHz(sensorId, event);
}

export const correctSpeed = (sensorId: number, event: number, hz: number) =>
  void speeds().set(`${sensorId} ${event}`, hz);

/** Oldest first. */
export function eventsBetween(sensor: Device, startMs: number, endMs: number): number[] {
  const last = lastEventBefore(Math.min(endMs, Date.now()));
  const first = Math.max(Math.ceil(startMs / (eventTimeMs(1) - eventTimeMs(0))), newestAtStart() - keptEvents);
  const regular = Array.from({ length: Math.max(0, last - first + 1) }, (_, place) => first + place);
  const byPhone = phoneEventsOf(sensor).filter(event => event >= startMs && event <= endMs);
  return [...regular, ...byPhone].sort((one, other) => eventTimeMs(one) - eventTimeMs(other));
}
