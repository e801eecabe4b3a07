// Whether this sensor may be set up the way that was asked for.
import { getDeviceTypeFromBeaconId } from '@/framework/ble/public';
import { factoryResetDevice } from '../messages/messages';
import type { SetUpFailure, ValidSensor } from './actions';
import { type DevInfoResponse, isSerialNumberValid } from './devInfo';
import { ProvisionLinkType } from '@/core/records/provisionLink';

const fail = (errorMessage: string, errorTitle?: string): SetUpFailure => ({ errorTitle, errorMessage });
const provisioned = 'provisioned';

const unreadable = (reply: DevInfoResponse | undefined): string | undefined => {
  if (!reply?.result) return 'Request device info command failed. Received JSON result is an empty.';
  const { error_code: code } = reply.result;
  if (code !== 0) return `Request device info command failed. Error code: ${code}`;
  return Object.hasOwn(reply, 'serial_no') && Object.hasOwn(reply, 'prov_state')
    ? undefined
    : 'Insufficient data received from the device.';
};

const typeFailure = (ofSensor: string, ofDevice: string | undefined): SetUpFailure | undefined => {
  const title = 'Sensor type validation failed';
  if (!ofDevice) return fail('Failed to validate sensor type, please try again.', title);
  return ofSensor === ofDevice ? undefined : fail('Sensor type mismatched, please try again.', title);
};

const networkFailure = (reply: DevInfoResponse, serialNumber: string | undefined): SetUpFailure | undefined => {
  const title = 'WiFi reprovisioning failed';
  if (reply.prov_state !== provisioned)
    return fail('The sensor should be provisioned first to perform Wi-Fi reprovisioning.', title);
  if (reply.serial_no === serialNumber) return undefined;
  return fail(
    `Serial number didn't match. Please select the sensor with serial no "${serialNumber}" and try again.`,
    title,
  );
};

const stateFailure = (reply: DevInfoResponse): SetUpFailure | undefined =>
  reply.prov_state === provisioned ? fail(`Sensor is already provisioned. \n\n${factoryResetDevice}`) : undefined;

export const checkDeviceInfo = (
  reply: DevInfoResponse | undefined,
  provisionLinkType: ProvisionLinkType,
  deviceType: string,
  deviceTypeUUIDFromDevice: string,
  serialNumberFromSettingsState?: string,
  deviceTypeUUIDFromSoftDeviceInfo?: string,
): ValidSensor | SetUpFailure => {
  const fault = unreadable(reply);
  if (fault || !reply) {
    console.error(fault);
    return fail(factoryResetDevice);
  }
  const { serial_no: serialNumber = '', prov_state: deviceProvisionState = '', device_type: beaconId } = reply;
  if (!isSerialNumberValid(serialNumber)) return fail(factoryResetDevice, 'Invalid serial number');
  const isNew = provisionLinkType === ProvisionLinkType.NEW_DEVICE;
  const isNetwork = provisionLinkType === ProvisionLinkType.WIFI_REPROVISION;
  return (
    (isNew ? undefined : typeFailure(deviceTypeUUIDFromDevice, deviceTypeUUIDFromSoftDeviceInfo)) ??
    (isNetwork ? networkFailure(reply, serialNumberFromSettingsState) : stateFailure(reply)) ?? {
      serialNumber,
      deviceType: beaconId ? getDeviceTypeFromBeaconId(beaconId) : deviceType,
      deviceProvisionState,
    }
  );
};
