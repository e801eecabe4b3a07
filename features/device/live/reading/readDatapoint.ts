// Asks the connected sensor for one datapoint, and knows a good answer from a bad one.
import type { SagaGenerator } from 'typed-redux-saga';
import { TOAST_LIVE_MODE_OTHER_ERROR, TOAST_LIVE_MODE_RW_TIMEOUT } from '@/core/feedback/toasts';
import { askSensor, M2D, type ReadWriteError, ReadWriteWrapperErrorCodes } from '@/framework/ble/public';
import { sensorDataReadTimeoutMs } from './constants';
import { LinkLost, ReadFailure } from './readFailure';
import type { Reading, ReadingDocument } from './readings';

const tryLater = 'Please try again after 10 minutes';

/**
 * Builds the failure without throwing it, so callers write the throw themselves and TypeScript
 * knows that the code after it has an answer.
 */
const invalid = (what: 'invalid' | 'empty sensor', cause: unknown) =>
  new ReadFailure({
    title: 'Sensor data read failure',
    message: `Received ${what} data from the device. ${tryLater}`,
    toastId: TOAST_LIVE_MODE_OTHER_ERROR,
    cause,
  });

/**
 * The order matters: a lost link gets its own error, and whatever else isn't a timeout counts as
 * invalid data, with the code kept as its cause. A timeout has its own text and toast.
 */
const failureOf = (error: ReadWriteError): Error => {
  if (error === ReadWriteWrapperErrorCodes.DEVICE_UNAVAILABLE) return new LinkLost();
  if (error !== ReadWriteWrapperErrorCodes.READ_TIMEOUT) return invalid('invalid', error);
  return new ReadFailure({
    title: 'Sensor data request timed out',
    message: `This might happen if the sensor is still being configured with the cloud. ${tryLater}.`,
    toastId: TOAST_LIVE_MODE_RW_TIMEOUT,
  });
};

/** A slow answer doesn't cost the link. */
function* readDatapoint(dpid: number) {
  // Failures come back as a value beside the answer, so the error has to be looked at before the
  // answer is used.
  const { data: answer, error } = yield* askSensor({
    data: { request_type: M2D.sensorData, mode: 'oneshot', dpid },
    dataType: 'json',
    swModuleType: 'SensorDataLogger',
    readTimeout: sensorDataReadTimeoutMs,
    isDisconnectOnTimeout: false,
  });
  if (error) throw failureOf(error);
  if (!answer.jsonData?.data) throw invalid('empty sensor', new Error('No data'));
  // The cast checks nothing at run time: beyond the presence of data, the fields are as the sensor
  // sent them.
  return { jsonData: answer.jsonData as ReadingDocument, otherData: answer.otherData };
}

/**
 * For datapoints whose value is in the JSON itself, so samples aren't required.
 */
export function* readValue(dpid: number): SagaGenerator<ReadingDocument['data']> {
  return (yield* readDatapoint(dpid)).jsonData.data;
}

export function* readRecording(dpid: number): SagaGenerator<Reading> {
  const { jsonData, otherData } = yield* readDatapoint(dpid);
  // A recording without its samples is useless to the analysis, so it fails here although its JSON
  // part has come.
  if (!otherData) throw invalid('empty sensor', new Error('No samples'));
  return { jsonData, otherData };
}
