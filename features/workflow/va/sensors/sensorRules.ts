// Questions about chosen sensors and the datapoints behind them.
import type { DeviceRecord } from '@/core/records/device';
import type { LooseId, VADeviceDpidMap, VASensorListEntry } from '../types';
import { isSameId } from './deviceEntries';

type Sensors = readonly VASensorListEntry[];

/** Analysis needs a machine model, and readings of our own. */
export const vaSensorListFilterer = (device: DeviceRecord): boolean =>
  (device.provisioning_status === 'PROVISIONED' || device.provisioning_status === 'DE-PROVISIONED') &&
  !device.ext_datasource?.length &&
  device.is_in_powertrain === true;

export const getListOfUniqueODRFromVASensors = (sensors: Sensors): number[] => {
  // A datapoint without a rate gives an empty array, which flatMap drops, so no undefined reaches
  // the sort.
  const rates = sensors.flatMap(({ dpids }) => dpids.flatMap(({ odr }) => odr ?? []));
  // Without the comparison, sort would go by text and put 3200 before 800.
  return [...new Set(rates)].sort((a, b) => a - b);
};

export const getDPIDListFromVASensorDPIDs = ({ dpids }: VASensorListEntry): number[] => dpids.map(({ id }) => id);

/**
 * Gives an empty list if the device has no chosen sensor or none of its datapoints has that rate.
 */
export const getDPIDListByODRFromVASensorList = (sensors: Sensors, deviceID: number, odr: number): number[] =>
  sensors
    .filter(sensor => sensor.deviceID === deviceID)
    .flatMap(({ dpids }) => dpids.filter(dpid => dpid.odr === odr).map(({ id }) => id));

/**
 * The id may come in a looser type than the sensors hold, hence isSameId instead of ===.
 */
export const getSelectedDeviceNameByDeviceID = (deviceID: LooseId, sensors: Sensors): string | undefined =>
  sensors.find(sensor => isSameId(sensor.deviceID, deviceID))?.deviceName;

/**
 * One map for each sensor, not for each device: two sensors of device 1 give two maps with
 * device_id 1.
 */
export const convertSensorsToDeviceDpidMaps = (sensors: Sensors): VADeviceDpidMap[] =>
  sensors.map(sensor => ({ device_id: sensor.deviceID, dpids: getDPIDListFromVASensorDPIDs(sensor) }));
