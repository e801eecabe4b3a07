// What an advertisement tells of a sensor: whether it is one of ours, its firmware's generation, its type and its name.
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { base64ToHex } from '@/core/utils/bytes';
import {
  allowedDeviceNameList,
  type DeviceTypeName,
  deviceSerialSuffixCodeMap,
  getDeviceTypeFromBeaconId,
} from './deviceTypes';

const newFirmwarePrefix = 'iot-';

const typeOfSuffix = (name: string) => deviceSerialSuffixCodeMap[name.slice(-3).toUpperCase()];

const isNewFirmwareName = (name: string) =>
  name.toLowerCase().startsWith(newFirmwarePrefix) && typeOfSuffix(name) !== undefined;

/** Decides which advertisements are listed. */
export const bleScanningFilterFunction = ({ localName }: Pick<BLEDevice, 'localName'>): boolean => {
  if (!localName) return false;
  const name = localName.toLowerCase();
  if (!allowedDeviceNameList.some(prefix => name.startsWith(prefix))) return false;
  return !name.startsWith(newFirmwarePrefix) || isNewFirmwareName(localName);
};

type Named = Pick<BLEDevice, 'localName' | 'name'>;

/** Empty for a sensor that tells no name at all. */
export const getDeviceName = (device?: Named | null): string =>
  device ? device.localName || device.name || '' : 'N/A';

/** The name shown where the serial number is meant: new firmware has it in its name. */
export const getDeviceNameWithSrNo = getDeviceName;

export const getIsLegacyFW = (device?: Named | null): boolean => {
  const name = device ? getDeviceName(device) : '';
  if (!name) console.warn('getIsLegacyFW: Device local name is empty, defaulting to true');
  return !isNewFirmwareName(name);
};

const legacyType = (manufacturerData: string | null): DeviceTypeName => {
  console.info('Received manufacturer data', manufacturerData);
  if (!manufacturerData) console.warn('Device manuf. data is empty, defaulting to VevurUduzu');
  return getDeviceTypeFromBeaconId(manufacturerData ? base64ToHex(manufacturerData).slice(-2) : undefined);
};

export const getDeviceType = (device: Named & Pick<BLEDevice, 'manufacturerData'>): DeviceTypeName =>
  getIsLegacyFW(device) ? legacyType(device.manufacturerData) : (typeOfSuffix(getDeviceName(device)) ?? 'VevurUduzu');
