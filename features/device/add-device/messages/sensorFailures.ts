import { type ReadWriteError, ReadWriteWrapperErrorCodes } from '@/framework/ble/public';
import { factoryResetDevice } from './messages';

/** What the user reads of a request that the sensor didn't answer as it should. */
export const getReadWriteWrapperErrorMessage = (
  kind: 'read' | 'write',
  error: ReadWriteError,
  commandName: string,
  timeoutMessage = 'Command timed out. Please try again.',
): string => {
  if (kind === 'write') return `Failed to send ${commandName} command to the sensor. \n\n${factoryResetDevice}`;
  if (error === ReadWriteWrapperErrorCodes.READ_TIMEOUT) return timeoutMessage;
  if (error === ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE) return 'Sensor disconnected. Please try again.';
  return `Invalid data received from the sensor. \n\n${factoryResetDevice}`;
};
