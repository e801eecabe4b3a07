// Sensors that are switched on and off together, by the card that shows them.
import { type DeviceProfileRecord, isCurrentSensorIsAvailbleInProfile, SensorTypes } from '@/core/records/profile';
import { DeviceSensorListItemTypes as Cards, type SensorCard } from '../options/sheets';

const groups: Partial<Record<SensorCard, readonly string[]>> = {
  [Cards.STRUCTUREBORNE]: [SensorTypes.STRUCTURE_BORNE_MICROPHONE],
  [Cards.ENVTEMP]: [SensorTypes.ENVIRONMENT_TEMPERATURE, SensorTypes.SURFACE_TEMPERATURE, SensorTypes.HUMIDITY],
  [Cards.AIRBORNE]: [SensorTypes.AIRBORNE_MICROPHONE],
};

export const hasSwitch = (card: SensorCard): boolean => card in groups;

export const hasPage = (card: SensorCard): boolean => card !== Cards.ENVTEMP && card !== Cards.AIRBORNE;

const presentPorts = (profile: DeviceProfileRecord | undefined, card: SensorCard) =>
  (groups[card] ?? []).filter(port => isCurrentSensorIsAvailbleInProfile(profile, port));

export const isGroupOn = (profile: DeviceProfileRecord | undefined, card: SensorCard): boolean =>
  presentPorts(profile, card).length > 0;

/** Off takes away those that are there; on brings all. */
export const portsToSwitch = (profile: DeviceProfileRecord | undefined, card: SensorCard): readonly string[] =>
  isGroupOn(profile, card) ? presentPorts(profile, card) : (groups[card] ?? []);
