// What the user reads when a modem's firmware can't be replaced.
import { type ReadWriteError, ReadWriteWrapperErrorCodes } from '@/framework/ble/public';
import { MIN_OTA_PRIMARY_MCU_FW_VERSION } from './versions';

export const devInfoWriteFailed = 'Failed to request device info from the sensor.';
export const devInfoTimeout = 'Timeout: did not receive device info command response from the sensor.';
export const devInfoInvalidData = 'Invalid response received from the device ffrom dev info';
export const modemOTASensorDisconnected = 'Sensor was disconnected during modem OTA. Please try again.';
export const modemOTAUnknownError = 'Unknown error occurred during modem OTA file transfer to the device.';
export const invalidJsonInModemOTA = 'Invalid response received from the device from request type: ';
export const modemOTAWriteFailed = 'Failed to send the modem OTA command to the sensor. Please try again.';
export const modemOTATimeout = 'Modem OTA command timed out. Please make sure the target sensor is near and try again.';
export const modemOTAFailedWithError = 'Modem OTA failed with error code: ';
export const blePowerOff = 'Bluetooth is powered off.';
export const modemOTATryAgain = 'Please try again after some time.';
export const tryAgainTenMin = 'Please try again after 10 mins.';
export const modemOTAFailedTitle = 'Modem OTA file transfer failed';
export const modemOTACmdFailedErrorTitle = 'Modem OTA failed';
export const modemOTAInitFailedTitle = 'Modem OTA initialization failed';
export const incompatibleFWVerTitle = 'Incompatible firmware version';
export const incompatibleFWVerMessage = `Sensor firmware version: ${MIN_OTA_PRIMARY_MCU_FW_VERSION} or newer is required to perform modem OTA. Please confirm the firmware version and try again.`;
export const emptyModemFWVersion = 'Unable to check the modem firmware version. Please try again after 3-5 minutes.';
export const modemFWVerUpdated = 'The modem firmware is already up to date.';

const radioFailure = (errorCode: number): string => {
  if (errorCode === 102) return blePowerOff;
  return errorCode === 201 ? modemOTASensorDisconnected : 'error in BLE read/write';
};

export const getReadWriteWrapperModemOTAErrorMessage = (
  kind: 'read' | 'write',
  error: ReadWriteError,
  context: 'info' | 'modemOTA',
): string => {
  console.error('error in BLE response: ', JSON.stringify(error));
  const isInfo = context === 'info';
  if (kind === 'write') return isInfo ? `${devInfoWriteFailed} ${modemOTATryAgain}` : modemOTAWriteFailed;
  if (error === ReadWriteWrapperErrorCodes.READ_TIMEOUT)
    return `${isInfo ? devInfoTimeout : modemOTATimeout} ${modemOTATryAgain}`;
  if (error === ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE)
    return `${modemOTASensorDisconnected} ${modemOTATryAgain}`;
  return typeof error === 'object' ? radioFailure(error.errorCode) : `${modemOTAUnknownError} ${modemOTATryAgain}`;
};
