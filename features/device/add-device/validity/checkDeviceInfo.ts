// Whether this sensor may be set up the way that was asked for.
import { type D2MResponse, getDeviceTypeFromBeaconId } from '@/framework/ble/public';
import type { GivenCode } from '../givenCode';
import { factoryResetDevice } from '../messages/messages';
import { SetUpFailure, WrongSensor } from '../step';
import type { CheckDeviceValidityParams, ValidSensor } from './actions';
import { isSerialNumberValid } from './devInfo';
import { ProvisionLinkType } from '@/core/records/provisionLink';

const provisioned = 'provisioned';

const unreadable = ({ result, serial_no, prov_state }: D2MResponse): string | undefined => {
  if (!result) return 'Request device info command failed. Received JSON result is an empty.';
  if (result.error_code !== 0) return `Request device info command failed. Error code: ${result.error_code}`;
  return serial_no === undefined || prov_state === undefined
    ? 'Insufficient data received from the device.'
    : undefined;
};

const checkType = ({ deviceTypeUUIDFromDevice, deviceTypeUUIDFromSoftDeviceInfo }: CheckDeviceValidityParams) => {
  const title = 'Sensor type validation failed';
  if (!deviceTypeUUIDFromSoftDeviceInfo)
    throw new SetUpFailure('Failed to validate sensor type, please try again.', title);
  if (deviceTypeUUIDFromDevice !== deviceTypeUUIDFromSoftDeviceInfo)
    throw new WrongSensor('Sensor type mismatched, please try again.', title);
};

/** For another network: the sensor has to be set up already, and has to be the one that the user meant. */
const checkOwnSensor = ({ prov_state, serial_no }: D2MResponse, serialNumber: string | undefined) => {
  const title = 'WiFi reprovisioning failed';
  if (prov_state !== provisioned)
    throw new SetUpFailure('The sensor should be provisioned first to perform Wi-Fi reprovisioning.', title);
  if (serial_no === serialNumber) return;
  const message = `Serial number didn't match. Please select the sensor with serial no "${serialNumber}" and try again.`;
  throw new SetUpFailure(message, title);
};

/** `given`: the last try may have set this sensor up already. */
export const checkDeviceInfo = (
  reply: D2MResponse,
  params: CheckDeviceValidityParams,
  given?: GivenCode,
): ValidSensor => {
  const fault = unreadable(reply);
  if (fault) {
    console.error(fault);
    throw new SetUpFailure(factoryResetDevice);
  }
  const { serial_no: serialNumber = '', prov_state: deviceProvisionState = '', device_type: beaconId } = reply;
  if (!isSerialNumberValid(serialNumber)) throw new SetUpFailure(factoryResetDevice, 'Invalid serial number');
  const { provisionLinkType, deviceTypeFromDevice } = params;
  if (provisionLinkType !== ProvisionLinkType.NEW_DEVICE) checkType(params);
  const isProvisioned = deviceProvisionState === provisioned;
  if (provisionLinkType === ProvisionLinkType.WIFI_REPROVISION)
    checkOwnSensor(reply, params.serialNumberFromSettingsState);
  else if (isProvisioned && !given) throw new SetUpFailure(`Sensor is already provisioned. \n\n${factoryResetDevice}`);
  const deviceType = beaconId ? getDeviceTypeFromBeaconId(beaconId) : deviceTypeFromDevice;
  return { serialNumber, deviceType, deviceProvisionState, given: isProvisioned ? given : undefined };
};
