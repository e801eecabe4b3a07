import { type D2MResponse, M2D } from '@/framework/ble/public';

/** Asks a sensor who it is. */
export const deviceInfoRequest = {
  data: { request_type: M2D.devInfo },
  dataType: 'json',
  swModuleType: 'Prov',
} as const;

/** Who a sensor says it is. */
export interface DevInfoResponse extends D2MResponse {
  serial_no?: string;
  prov_state?: 'provisioned' | 'unprovisioned';
  /** Older firmware: "01" to "04". */
  device_type?: string;
  device_id?: number | string;
  org_uuid?: string;
  /** Empty for a sensor without a profile. */
  profile_id?: string;
  ble_mac?: string;
  primary_MCU_fw_version?: string;
  /** Only new firmware tells both versions. */
  secondary_MCU_fw_version?: string;
  modem_fw_ver?: string;
}

const serialNumber = /^[A-Za-z0-9 :]*$/;

export const isSerialNumberValid = (serial: unknown): boolean =>
  typeof serial === 'string' && serialNumber.test(serial);
