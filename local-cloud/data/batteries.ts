// How full the sensors' batteries are, and which were replaced since the last reset.
import type { Device } from '../assets/records';
import { inWorld } from '../core/world';

const dayMs = 86_400_000;
const capacity = 19_000;
const percentADay = 0.25;

type Replacement = { timeMs: number; remainingBefore: number };

const made = inWorld(() => Date.now());
const replacements = inWorld(() => new Map<number, Replacement>());

export const daysLeft = ({ batt_remaining }: Device): number => Math.round(batt_remaining / percentADay);

const usedSince = (timeMs: number, sinceMs: number, remaining: number) =>
  Math.max(0, 100 - remaining + ((timeMs - sinceMs) / dayMs) * percentADay);

/** In mAh, counted since the battery was put in. */
export function usedCharge({ id, batt_remaining }: Device, timeMs: number): number {
  const replaced = replacements().get(id);
  const used =
    replaced && timeMs >= replaced.timeMs
      ? usedSince(timeMs, replaced.timeMs, 100)
      : usedSince(timeMs, made(), replaced?.remainingBefore ?? batt_remaining);
  return (used / 100) * capacity;
}

/** Call it before the record is changed: it notes how full the old battery was. */
export const noteReplacement = ({ id, batt_remaining }: Device) =>
  void replacements().set(id, { timeMs: Date.now(), remainingBefore: batt_remaining });

/** The service leaves out batteries that were just replaced. */
export const isJustReplaced = ({ id }: Device): boolean => replacements().has(id);
