// The sensors within reach of every phone of this cloud.
import { inWorld } from '../core/world';
import { sampleSensors } from './sampleSensors';
import { Sensor } from './sensor';
import { makeState, type SensorState } from './state';

export type Placed = { sensor: Sensor; about: string };

let current: Map<string, Placed> | undefined;

const placed = inWorld(() => {
  // Stops the sensors of the world before, whose timers would run on.
  for (const { sensor } of current?.values() ?? []) sensor.end();
  current = new Map(
    sampleSensors().map(({ id, about, state }) => [id, { sensor: new Sensor(id, makeState(state)), about }]),
  );
  return current;
});

export const allSensors = () => placed();

export function addSensor(id: string, about: string, state: Partial<SensorState> & { serial_no: string }): Placed {
  removeSensor(id);
  const added = { sensor: new Sensor(id, makeState(state)), about };
  placed().set(id, added);
  return added;
}

export function removeSensor(id: string) {
  placed().get(id)?.sensor.end();
  placed().delete(id);
}
