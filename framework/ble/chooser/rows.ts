// The sensors that people choose from. Their order never changes under a finger: a press would connect a neighbour.
import type { BLEDevice } from '@/core/phone/bluetooth.types';

export interface Row {
  device: BLEDevice;
  /** In how many of the latest lists it was missing. A sensor that is at hand drops out now and then. */
  missed: number;
}

const isAsleepAfter = 5;

export const isAsleep = ({ missed }: Row): boolean => missed >= isAsleepAfter;

/** Every row keeps its place, also that of a sensor which isn't heard any more; new ones come at the end. */
export const withHeard = (rows: readonly Row[], heard: readonly BLEDevice[]): Row[] => {
  const byId = new Map(heard.map(device => [device.id, device]));
  const known = new Set(rows.map(({ device }) => device.id));
  return [
    ...rows.map(({ device, missed }) => {
      const now = byId.get(device.id);
      return now ? { device: now, missed: 0 } : { device, missed: missed + 1 };
    }),
    ...heard.filter(({ id }) => !known.has(id)).map(device => ({ device, missed: 0 })),
  ];
};
