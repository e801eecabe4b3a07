// Families of sensors, by which the user chooses the charts of a sensor.
import type { DatapointRecord } from '@/core/records/datapoint';

export const DeviceDataPointGroups = {
  Accelerometer: 'Accelerometer',
  Narrowband: 'Narrowband',
  HumidityAndTemperature: 'Humidity & Temperature',
  TVE: 'TVE',
  Battery: 'Battery',
  Other: 'Other',
} as const;

export type DatapointGroup = (typeof DeviceDataPointGroups)[keyof typeof DeviceDataPointGroups];
type DatapointConfigs = Readonly<Record<number, DatapointRecord>>;

export const allGroups: readonly DatapointGroup[] = Object.values(DeviceDataPointGroups);

/** "Other" holds whatever no family names. */
export const dpGroupToSensorTypeMapping: Readonly<Record<DatapointGroup, readonly string[]>> = {
  Accelerometer: ['sns_accelerometer'],
  Narrowband: ['sns_narrowband'],
  'Humidity & Temperature': ['sns_humidity', 'sns_temperature'],
  TVE: ['sns_total_vibration_energy'],
  Battery: ['sns_bat_time', 'sns_batt_usage_accum', 'sns_battery'],
  Other: [],
};

export const nonExtDeviceDefaultDPGroups: readonly DatapointGroup[] = ['Humidity & Temperature', 'TVE', 'Battery'];
export const extDeviceDefaultDPGroups = allGroups;

/** An outside system is named by a text or a list, and none by an empty one. */
const hasOutsideData = (source: unknown): boolean => (Array.isArray(source) ? source.length > 0 : Boolean(source));

export const defaultGroupsOf = (extDatasource: unknown): readonly DatapointGroup[] =>
  hasOutsideData(extDatasource) ? extDeviceDefaultDPGroups : nonExtDeviceDefaultDPGroups;

const groupOfSensorType = (sensorType: string): DatapointGroup =>
  allGroups.find(group => dpGroupToSensorTypeMapping[group].includes(sensorType)) ?? 'Other';

export const filterDatapointsByDPGroup = (
  datapoints: DatapointConfigs,
  selection: readonly DatapointGroup[],
): DatapointRecord[] =>
  Object.values(datapoints).filter(({ sensor_type }) => selection.includes(groupOfSensorType(sensor_type)));

/** Returns a selection that shows this datapoint: the usual one if it does, else only the datapoint's own family. */
export const handleDefaultSelectedDPGroups = (
  dpid: unknown,
  datapoints: DatapointConfigs,
  extDatasource: unknown,
): readonly DatapointGroup[] => {
  const usual = defaultGroupsOf(extDatasource);
  if (filterDatapointsByDPGroup(datapoints, usual).some(datapoint => datapoint.dpid === Number(dpid))) return usual;
  const datapoint = datapoints[Number(dpid)];
  return [datapoint ? groupOfSensorType(datapoint.sensor_type) : 'Other'];
};
