import { M2D } from '@/framework/ble/public';

/** Asks a sensor who it is. */
export const deviceInfoRequest = {
  data: { request_type: M2D.devInfo },
  dataType: 'json',
  swModuleType: 'Prov',
} as const;

const serialNumber = /^[A-Za-z0-9 :]*$/;

export const isSerialNumberValid = (serial: unknown): boolean =>
  typeof serial === 'string' && serialNumber.test(serial);
