// Who the connected sensor is.
import type { D2MResponse } from '@/framework/ble/public';

export interface DevInfoData {
  provisionState?: 'provisioned' | 'unprovisioned';
  orgUUID?: string;
  deviceId?: number | string;
  serialNo?: string;
  bleMac?: string;
  primaryMcuFWVersion?: string;
  secondaryMcuFWVersion?: string;
  modemFWVersion?: string;
}

type Fields = Omit<DevInfoData, 'provisionState' | 'orgUUID'>;

const names = {
  device_id: 'deviceId',
  serial_no: 'serialNo',
  ble_mac: 'bleMac',
  primary_MCU_fw_version: 'primaryMcuFWVersion',
  secondary_MCU_fw_version: 'secondaryMcuFWVersion',
} as const;

export const readDeviceFields = (reply: D2MResponse): Fields => {
  const told = Object.entries(names).flatMap(([field, name]) => (field in reply ? [[name, reply[field]]] : []));
  const { modem_fw_ver: modem } = reply;
  const modemVersion = typeof modem === 'string' && modem ? { modemFWVersion: modem } : {};
  return { ...(Object.fromEntries(told) as Fields), ...modemVersion };
};
