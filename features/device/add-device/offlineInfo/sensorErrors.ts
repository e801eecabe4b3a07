import { type ReadWriteWrapperState, ReadWriteWrapperErrorCodes } from '@/framework/ble/public';

/** Nothing while all is well. */
export const sensorErrorText = (
  { readWrapperError, writeWrapperError }: ReadWriteWrapperState,
  unavailable: string,
): string | undefined => {
  if (!readWrapperError && !writeWrapperError) return undefined;
  if (readWrapperError === ReadWriteWrapperErrorCodes.READ_TIMEOUT) return 'Read Timed out';
  return readWrapperError === ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE ? unavailable : 'Invalid Data Received';
};

export const requestTypeOf = ({ prevWriteWrapperData: request }: ReadWriteWrapperState): string | undefined =>
  (request as { request_type?: string } | undefined)?.request_type;
