// How links name sensors, traces and marked narrowbands.
import type { LooseId, VAGroupedNarrowband, VASensorListDevice, VASensorListEntry } from '../types';

/** A sensor is named by the first of its datapoints. */
export const getSensorKeys = (sensors: readonly VASensorListEntry[]): string =>
  sensors.flatMap(({ deviceID, dpids: [first] }) => (first ? `${deviceID}_${first.id}` : [])).join();

export const getMarkNBKeys = (narrowbands: readonly VAGroupedNarrowband[]): string =>
  narrowbands
    .flatMap(({ deviceNBDataMap }) => Object.entries(deviceNBDataMap))
    .flatMap(
      ([
        device,
        {
          raw_dpids: [raw],
          dpids: [dpid],
        },
      ]) => (raw && dpid ? `${device}_${raw}_${dpid}` : []),
    )
    .join();

export const extractNBDPIDListFromMarkNBKeys = (keys: string): string[] =>
  keys.split(',').flatMap(key => key.split('_')[2] ?? []);

export const formSensorKeysFromDeviceIdAndNBDPID = (
  deviceIds: readonly LooseId[],
  nbDPIDs: readonly LooseId[],
): string => deviceIds.flatMap(device => nbDPIDs.map(dpid => `${device}_${dpid}`)).join();

interface SensorKey {
  deviceID: number;
  /** 0 or not a number: every sensor of the device. */
  dpid: number;
}

const readKeys = (keys: string): SensorKey[] =>
  keys
    .split(',')
    .map(key => {
      const [device = '', dpid = ''] = key.split('_');
      return { deviceID: Number.parseInt(device, 10), dpid: Number.parseInt(dpid, 10) };
    })
    .filter(({ deviceID }) => !Number.isNaN(deviceID));

export const devicesOfKeys = (keys: string): number[] => readKeys(keys).map(({ deviceID }) => deviceID);

/** The devices that keep a sensor, each with only the sensors that the keys name. */
export const parseSensorKeys = <E extends VASensorListEntry>(
  keys: string,
  devices: readonly VASensorListDevice<E>[],
): VASensorListDevice<E>[] => {
  const wanted = readKeys(keys);
  return devices.flatMap(device => {
    const ofDevice = wanted.filter(({ deviceID }) => deviceID === device.deviceID);
    const sensorList = device.sensorList.filter(({ dpids }) =>
      ofDevice.some(({ dpid }) => !dpid || dpids.some(({ id }) => id === dpid)),
    );
    return sensorList.length > 0 ? [{ ...device, sensorList }] : [];
  });
};

/** Colours follow the order of the choice. In that of the keys, who opens a link sees the colours of its sender. */
export const inOrderOfKeys = <D extends VASensorListDevice>(keys: string, devices: readonly D[]): D[] => {
  const wanted = devicesOfKeys(keys);
  return [...devices].sort((a, b) => wanted.indexOf(a.deviceID) - wanted.indexOf(b.deviceID));
};
