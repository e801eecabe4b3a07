// The same vibration as acceleration or as velocity.
import type { Tone } from './machine';

export const units = ['inches/second', 'G', 'mm/second'];

/** One g as acceleration in the velocity unit's length. */
const gravity: Record<string, number> = { 'inches/second': 386.0886, 'mm/second': 9806.65 };

/** Velocity is the integral of acceleration: weaker with the frequency, and a quarter of a turn behind. */
export function inUnit({ hz, g, phase }: Tone, unit: string): { hz: number; amplitude: number; phase: number } {
  const factor = gravity[unit];
  if (factor === undefined) return { hz, amplitude: g, phase };
  return { hz, amplitude: (g * factor) / (2 * Math.PI * hz), phase: phase - Math.PI / 2 };
}

/** A phone works out energies in inches a second only. Undefined for the unit of an acceleration. */
export const fromInches = (velocity: number, unit: string): number | undefined =>
  unit in gravity ? velocity * (gravity[unit]! / gravity['inches/second']!) : undefined;
