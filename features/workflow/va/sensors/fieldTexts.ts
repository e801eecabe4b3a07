// What the fields say of chosen sensors.
import type { LiveModeSensorData } from '../liveMode';
import type { DatapointRecord } from '@/core/records/datapoint';
import type { VASensorListEntry } from '../types';
import { VASource } from '../vaSource';

type Named = Pick<VASensorListEntry, 'deviceName' | 'name'>;

export const getSensorAndDatapointFieldText = ({ deviceName }: Named, { dp_name }: DatapointRecord): string =>
  `${deviceName} - ${dp_name}`;

/** Sensors stand behind their device, devices in the order in which they were chosen. */
export const getSensorFieldText = (sensors: readonly Named[]): string => {
  const names = new Map<string, string[]>();
  for (const { deviceName, name } of sensors) names.set(deviceName, [...(names.get(deviceName) ?? []), name]);
  return [...names].map(([device, own]) => `${device} - ${own.join(', ')}`).join(' | ');
};

export const getSensorOnlyFieldText = ({ deviceName }: Named): string => deviceName;

const livePrefixes = new Map<VASource | null, string>([
  [VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, 'Live provisioned device'],
  [VASource.LIVE_UNPROVISIONED_KORVI, 'Unprovisioned device'],
  [VASource.LIVE_KORVI_TEST_MODE, 'Test mode device'],
]);

export const getUnprovOfflineSensorFieldText = (
  vaSource: VASource | null,
  liveData: readonly Pick<LiveModeSensorData, 'sensorName'>[],
): string => {
  const names = new Set(liveData.map(({ sensorName }) => sensorName.trim()));
  return `${livePrefixes.get(vaSource) ?? 'Unknown device'} - ${[...names].join(', ')}`;
};
