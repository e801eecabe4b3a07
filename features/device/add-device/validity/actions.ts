import { action } from '@/core/sagas/operation';
import type { ProvisionLinkType } from '@/core/records/provisionLink';
import type { GivenCode } from '../givenCode';

const area = 'DEVICE/PROVISIONING/DEVICE_VALIDITY_CHECKER';

export interface CheckDeviceValidityParams {
  /** As the sensor advertises itself. */
  deviceTypeFromDevice: string;
  deviceTypeUUIDFromDevice: string;
  provisionLinkType: ProvisionLinkType;
  /** Only a new network asks whether it is the same sensor. */
  serialNumberFromSettingsState?: string;
  /** Of the device that was chosen. */
  deviceTypeUUIDFromSoftDeviceInfo?: string;
  /** The device that was chosen. */
  softDeviceId?: number;
}

export interface ValidSensor {
  serialNumber: string;
  deviceType: string;
  deviceProvisionState: string;
  /** Only of a sensor that the last try has set up already. */
  given?: GivenCode;
}

/** Without a title the set-up names its own kind. */
export interface FailureTexts {
  errorTitle?: string;
  errorMessage: string;
}

export const DeviceValidityCheckerActions = {
  checkDeviceValidity: action(`${area}/INIT`, (params: CheckDeviceValidityParams) => ({ ...params })),
  /** The sensor has told its serial number, whether it may be set up or not. */
  sensorNamed: action(`${area}/SENSOR_NAMED`, (serialNumber: string) => ({ serialNumber })),
  deviceValidityCheckSuccess: action(`${area}/SUCCESS`, (result: ValidSensor) => ({ ...result })),
  deviceValidityCheckFailure: action(`${area}/FAILURE`, (result: FailureTexts) => ({ ...result })),
};
