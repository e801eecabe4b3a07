// The queried sensors by name. The list of all sensors changes with every message about any of them.
import { useState } from 'react';
import type { DeviceRecord } from '@/core/records/device';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { selectCachedDevices } from '@/features/device/assets/public';
import type { NamedSensor } from './types';

const known = new WeakMap<readonly DeviceRecord[], ReadonlyMap<string, string>>();

/** Made once for all widgets. */
const namesIn = (devices: readonly DeviceRecord[]): ReadonlyMap<string, string> => {
  const names = known.get(devices) ?? new Map(devices.map(({ id, name }) => [String(id), name]));
  known.set(devices, names);
  return names;
};

/**
 * Returns the same list until one of these sensors is renamed: with a new list, thousands of readings would be drawn
 * again.
 */
export const useQueriedSensors = (deviceIds: readonly number[]): readonly NamedSensor[] => {
  const names = namesIn(useAppSelector(selectCachedDevices));
  const found = deviceIds.flatMap(id => {
    const name = names.get(String(id));
    return name === undefined ? [] : [{ id, name }];
  });
  const [kept, keep] = useState<readonly NamedSensor[]>(found);
  if (deepEqual(kept, found)) return kept;
  keep(found);
  return found;
};
