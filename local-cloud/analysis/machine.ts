// One made-up vibration for each sensor and event. Spectra, waveforms, narrowbands and orbits are all worked out
// from it, so that every chart of an event can be checked against the others.
import { faultOf } from '../plant/faults';
import { isFromPhone, phoneTonesOf } from './phoneReadings';

export type Direction = 'Axial' | 'Horizontal' | 'Vertical';

/** One sine of the vibration; its strength as acceleration. */
export type Tone = { hz: number; g: number; phase: number };

const hourMs = 3_600_000;
const eventStepMs = 6 * hourMs;

export const lastEventBefore = (timeMs: number) => Math.floor(timeMs / eventStepMs);

/** All sensors measure together, so an event has the same number everywhere. */
export const eventTimeMs = (event: number) => (isFromPhone(event) ? event : event * eventStepMs);

/** Whole lines of a spectrum of 4,096 readings at 3,200 Hz, so that there each peak shows its full height. */
const lineHz = 3200 / 4096;

/** Machines run a little slower or faster from week to week. */
export const trueSpeedHz = (sensorId: number, event: number): number => {
  const lines = sensorId % 3 === 0 ? 16 : 32;
  const week = Math.floor(lastEventBefore(eventTimeMs(event)) / 28);
  return (lines + 2 * ((week % 3) - 1)) * lineHz;
};

/** From 0 to 1, the same for the same numbers. */
const scatter = (sensorId: number, event: number) =>
  Math.abs(Math.sin(sensorId * 12.9898 + event * 78.233) * 43_758) % 1;

/** Orders of the running speed: imbalance, misalignment, looseness, the outer race of a bearing, a gear mesh. */
const orders: [order: number, g: number][] = [
  [1, 0.12],
  [2, 0.06],
  [3, 0.03],
  [3.5, 0.08],
  [7, 0.05],
  [17, 0.1],
];
/** A resonance that only fast readings show. */
const resonance = { hz: 4800, g: 0.3 };

const share: Record<Direction, number> = { Axial: 0.4, Horizontal: 1, Vertical: 0.8 };
/** Between horizontal and vertical lies a quarter of a turn, so that the shaft runs round. */
const lead: Record<Direction, number> = { Axial: 0.5, Horizontal: 0, Vertical: Math.PI / 2 };

/** Bearings of every fourth sensor wear out within ninety days. */
const wearOf = (sensorId: number, event: number) => (sensorId % 4 === 1 ? 1 + (event % 360) / 120 : 1);

export function tonesOf(sensorId: number, event: number, direction: Direction): Tone[] {
  if (isFromPhone(event)) return phoneTonesOf(sensorId, event, `${direction} 3200`) ?? [];
  const speed = trueSpeedHz(sensorId, event);
  const own = share[direction] * (0.95 + 0.1 * Math.sin(event / 40 + sensorId) + 0.12 * scatter(sensorId, event));
  const wear = wearOf(sensorId, event);
  const fault = faultOf(sensorId);
  const tones = orders.map(([order, g]) => ({
    hz: order * speed,
    g: g * own * (fault.orders[order] ?? 1) * (order === 3.5 || order === 7 ? wear : 1),
    phase: lead[direction] * (order === 1 ? 1 : 0.7) + order,
  }));
  return [...tones, { ...resonance, g: resonance.g * own * wear, phase: 0 }];
}

const directions: Direction[] = ['Axial', 'Horizontal', 'Vertical'];

/** What the structure carries to the microphone: everything at once. */
export const soundOf = (sensorId: number, event: number): Tone[] =>
  directions.flatMap(direction => tonesOf(sensorId, event, direction)).concat({ hz: 22_000, g: 0.4, phase: 1 });

export const directionOf = (datapointName: string): Direction | undefined =>
  directions.find(direction => datapointName.startsWith(direction));
