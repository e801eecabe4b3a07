import { CELL_DEVICES, WIFI_DEVICES } from '@/framework/ble/public';
import { NetworkType } from '../cloud/types';

const isOneOf = (types: readonly string[], type: string) => types.includes(type);

export const getDeviceNetworkType = (deviceType?: string): NetworkType => {
  if (!deviceType) return NetworkType.OTHER;
  if (isOneOf(CELL_DEVICES, deviceType)) return NetworkType.CELLULAR;
  return isOneOf(WIFI_DEVICES, deviceType) ? NetworkType.WIFI : NetworkType.OTHER;
};
