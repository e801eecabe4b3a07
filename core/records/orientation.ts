// How a sensor sits on its machine: which of its axes points along the shaft, across it and upwards. The cloud keeps
// no such field; it shows in the names of the accelerometer's datapoints.
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getCharacterAfter } from '@/core/utils/text';
import {
  type DeviceProfileRecord,
  type DeviceProfileUpdateObject,
  getCurrentSensorDataFromProfile,
  type ProfileDatapoint,
  removeNotRequiredKeys,
  type SensorConfigurationEntry,
  SensorTypes,
} from './profile';

const directions = ['Axial', 'Horizontal', 'Vertical'] as const;

/** The sensor's axis that faces each direction of the machine. */
export type OrientationAxisMap = Record<(typeof directions)[number], string>;

const orientationMaps: readonly OrientationAxisMap[] = [
  { Axial: 'X', Horizontal: 'Y', Vertical: 'Z' },
  { Axial: 'Y', Horizontal: 'X', Vertical: 'Z' },
  { Axial: 'X', Horizontal: 'Z', Vertical: 'Y' },
  { Axial: 'Z', Horizontal: 'X', Vertical: 'Y' },
  { Axial: 'Z', Horizontal: 'Y', Vertical: 'X' },
  { Axial: 'Y', Horizontal: 'Z', Vertical: 'X' },
];

export const machineTypes = ['Rotating Machine', 'Reciprocating Machine'] as const;
export type MachineType = (typeof machineTypes)[number];

/** An id such as "4.2": the second number only tells pictures of one orientation apart. */
export const getMainOrientationNumber = (orientationId: string): number => Number.parseInt(orientationId, 10);

/** From 1 to 6. */
export const getOrientationMapFromId = (main: number): OrientationAxisMap => {
  const map = orientationMaps[main - 1];
  if (!map) throw new RangeError(`There is no orientation ${main}`);
  return map;
};

export const getOrientationLabel = (main: number): string => {
  const { Axial, Horizontal, Vertical } = getOrientationMapFromId(main);
  return `Orientation ${main}: ${Axial}=Axial, ${Horizontal}=Horizontal, ${Vertical}=Vertical`;
};

/** "SNS_ACC_Y_AXIS_2" gives "Y". */
export const getAxisFromSNSDatapointType = (datapointType: string): string =>
  getCharacterAfter(datapointType, 'SNS_ACC_') ?? '';

// The same axes are listed once for each data rate: those of the fastest rate are read.
const namingRate = 25_600;

const axesByDirection = (datapoints: readonly ProfileDatapoint[]): Partial<OrientationAxisMap> => {
  const found: Partial<OrientationAxisMap> = {};
  for (const { odr, name, datapoint_type } of datapoints) {
    const direction = directions.find(text => name.startsWith(text));
    if (direction && Number(odr) === namingRate) found[direction] = getAxisFromSNSDatapointType(datapoint_type);
  }
  return found;
};

const defaultBecause = (problem: string) => {
  VTBugsnag.notify(problem + defaultDeviceOrientationId);
  return defaultDeviceOrientationId;
};

export const getOrientationIdFromProfile = (profile: DeviceProfileRecord): string => {
  const accelerometer = getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER);
  if (!accelerometer) return defaultBecause('SNS_ACCELEROMETER port not found in profile, defaulting to ');
  const axes = axesByDirection(accelerometer.config.datapoints);
  const place = orientationMaps.findIndex(map => directions.every(direction => map[direction] === axes[direction]));
  return place < 0
    ? defaultBecause('No matching orientation configuration found in profile, defaulting to ')
    : `${place + 1}.1`;
};

const facing = (map: OrientationAxisMap) => (datapoint: ProfileDatapoint) => {
  const axis = getAxisFromSNSDatapointType(datapoint.datapoint_type);
  const direction = directions.find(text => map[text] === axis);
  if (direction) return { ...datapoint, name: `${direction} ${datapoint.odr}` };
  VTBugsnag.notify('Datapoint name not found!');
  return datapoint;
};

/** The profile to send for an orientation; the given one stays as it is. */
export const getEditedProfileObj = (profile: DeviceProfileRecord, orientationId: string): DeviceProfileUpdateObject => {
  const accelerometer = getCurrentSensorDataFromProfile(profile, SensorTypes.ACCELEROMETER);
  if (!accelerometer) throw new Error('A profile without an accelerometer has no orientation');
  const rename = facing(getOrientationMapFromId(getMainOrientationNumber(orientationId)));
  const renamed: SensorConfigurationEntry = {
    ...accelerometer,
    config: { ...accelerometer.config, datapoints: accelerometer.config.datapoints.map(rename) },
  };
  const sent = removeNotRequiredKeys(profile);
  const sensors = sent.profile_objects.sensor_configuration.map(entry => (entry === accelerometer ? renamed : entry));
  return { ...sent, profile_objects: { ...sent.profile_objects, sensor_configuration: sensors } };
};

/** What the user chose. The machine's type is only part of the choice: profiles don't keep it. */
export interface SensorOrientation {
  id: string;
  machineType: MachineType;
}

export const getOrientationStepTitle = (orientation?: SensorOrientation): string =>
  orientation ? getOrientationLabel(getMainOrientationNumber(orientation.id)) : 'Select Device Orientation';
