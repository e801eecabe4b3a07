// What the fields say of chosen sensors.
import type { LiveModeSensorData } from '../liveMode';
import type { DatapointRecord } from '@/core/records/datapoint';
import type { VASensorListEntry } from '../types';
import { kindOf, type VASource } from '../vaSource';

type Named = Pick<VASensorListEntry, 'deviceName' | 'name'>;

export const getSensorAndDatapointFieldText = ({ deviceName }: Named, { dp_name }: DatapointRecord): string =>
  `${deviceName} - ${dp_name}`;

/** Sensors stand behind their device, devices in the order in which they were chosen. */
export const getSensorFieldText = (sensors: readonly Named[]): string => {
  // Grouped by device name, not by id, so sensors whose devices share a name stand in one group.
  const names = new Map<string, string[]>();
  // A Map keeps a key where it was first set, so Pump, Fan, Pump extends Pump's names and leaves
  // Pump before Fan.
  for (const { deviceName, name } of sensors) names.set(deviceName, [...(names.get(deviceName) ?? []), name]);
  return [...names].map(([device, own]) => `${device} - ${own.join(', ')}`).join(' | ');
};

export const getSensorOnlyFieldText = ({ deviceName }: Named): string => deviceName;

export const getUnprovOfflineSensorFieldText = (
  vaSource: VASource | null,
  liveData: readonly Pick<LiveModeSensorData, 'sensorName'>[],
): string => {
  // Trimmed before the set compares them, so "X " and "X" count as one axis.
  const names = new Set(liveData.map(({ sensorName }) => sensorName.trim()));
  // Without readings the text ends after the dash.
  return `${kindOf(vaSource).liveDevice ?? 'Unknown device'} - ${[...names].join(', ')}`;
};
