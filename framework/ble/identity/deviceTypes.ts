// Which sensors there are, and how each names itself over the air.

/** Join the cloud over WiFi. */
export const WIFI_DEVICES = ['Korvi1', 'Korvi1C', 'Korvi1_NN_MPS'] as const;
/** Join the cloud over a cellular modem. */
export const CELL_DEVICES = ['VevurUduzu'] as const;

export type DeviceTypeName = (typeof WIFI_DEVICES)[number] | (typeof CELL_DEVICES)[number];

/** New firmware ends its name in one of these. */
export const deviceSerialSuffixCodeMap: Readonly<Record<string, DeviceTypeName>> = {
  C00: 'Korvi1C',
  S00: 'VevurUduzu',
  M00: 'Korvi1',
};

export const reverseDeviceSerialSuffixCodeMap: Readonly<Partial<Record<DeviceTypeName, string>>> = Object.fromEntries(
  Object.entries(deviceSerialSuffixCodeMap).map(([code, type]) => [type, code]),
);

export const allowedDeviceNameList = ['iotbridge', 'vevuruduzu', 'nord', 'iotdev', 'iot-'] as const;

const beaconIds: Readonly<Record<string, DeviceTypeName>> = {
  '01': 'Korvi1C',
  '02': 'VevurUduzu',
  '03': 'Korvi1',
  '04': 'Korvi1_NN_MPS',
};

const fallbackType: DeviceTypeName = 'VevurUduzu';

/** The id that legacy firmware advertises, and that sensors answer as their `device_type`. */
export const getDeviceTypeFromBeaconId = (beaconId?: string): DeviceTypeName => {
  if (!beaconId) return fallbackType;
  const type = beaconIds[beaconId];
  if (!type) console.warn(`Could not infer device type from beacon id ${beaconId}, defaulting to VevurUduzu`);
  return type ?? fallbackType;
};

const defaultProfileNames: Readonly<Partial<Record<string, string>>> = {
  Korvi1: 'sample_korvi1_device_settings',
  VevurUduzu: 'sample_vevuruduzu_device_settings',
};

export const getDefaultProfileNameForDevice = (deviceType: string): string => defaultProfileNames[deviceType] ?? '';
