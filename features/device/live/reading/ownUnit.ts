// A unit that was taken off its machine still tells the id under which it was set up. Its successor has that id now.
import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import { getDeviceDetails } from '@/features/device/records/public';
import type { LiveReadingRequest } from './actions';

/** As long as somebody who has pressed a card may wait before he sees the reading begin. */
const patienceMs = 10_000;

/** The list may not be there yet, or may lack the sensor. */
function* askSerialNumber({ deviceSlug, deviceId }: LiveReadingRequest) {
  if (!deviceId) return undefined;
  try {
    const { record } = yield* race({
      record: call(getDeviceDetails, { slug: deviceSlug, deviceId }),
      isLate: delay(patienceMs),
    });
    return record?.serial_number;
  } catch (error) {
    console.warn('Nobody knows which unit the sensor has', describeError(error));
    return undefined;
  }
}

/** Whether the cloud knows the connected unit as that of its sensor: only then its readings belong to the machine. */
export function* isOwnUnit(request: LiveReadingRequest): SagaGenerator<boolean> {
  const { cachedDeviceList = [], deviceId, serialNo } = request;
  const listed = cachedDeviceList.find(({ id }) => id === Number(deviceId));
  const known = listed?.serial_number ?? (yield* call(askSerialNumber, request));
  return Boolean(serialNo) && known === serialNo;
}
