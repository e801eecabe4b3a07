// Who the connected sensor is.
import { deviceIdOf, serialNumberOf } from '@/core/records/sensorIds';
import type { D2MResponse } from '@/framework/ble/public';

/**
 * What is known of the sensor so far. `prepareSensor` fills in `orgUUID` for provisioned sensors
 * only.
 */
export interface DevInfoData {
  provisionState?: 'provisioned' | 'unprovisioned';
  orgUUID?: string;
  deviceId?: number;
  serialNo?: string;
  bleMac?: string;
  primaryMcuFWVersion?: string;
  secondaryMcuFWVersion?: string;
  modemFWVersion?: string;
}

/**
 * The two omitted fields decide how the preparation goes on, so `prepareSensor` takes them from
 * the reply itself and adds them after checking the state.
 */
type Fields = Omit<DevInfoData, 'provisionState' | 'orgUUID'>;

export const readDeviceFields = (reply: D2MResponse): Fields => ({
  deviceId: deviceIdOf(reply.device_id),
  serialNo: serialNumberOf(reply.serial_no),
  bleMac: reply.ble_mac,
  primaryMcuFWVersion: reply.primary_MCU_fw_version,
  secondaryMcuFWVersion: reply.secondary_MCU_fw_version,
  // Sensors that don't know it yet tell an empty one.
  modemFWVersion: reply.modem_fw_ver || undefined,
});
