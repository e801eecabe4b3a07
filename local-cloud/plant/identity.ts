// What names a sensor, its type and its profile. All of it follows from the sensor's id.
import { uuidFor } from '../core/ids';

export const deviceTypes = ['Korvi1', 'Korvi1C', 'VevurUduzu', 'Korvi1_NN_MPS'].map(name => ({
  name,
  uuid: uuidFor(`device type ${name}`),
}));

export const typeOfSensor = (id: number) => deviceTypes[id % deviceTypes.length]!;

/** Printed on the unit that sits on the machine, and what it calls itself over the air. */
export const serialNumberOf = (id: number) => `SN${String(100_000 + id)}`;

// Written out instead of hashed: a list of ten thousand sensors names ten thousand profiles.
export const profileUuidOf = (id: number) => `9c0f11e0-0000-4000-8000-${String(id).padStart(12, '0')}`;
