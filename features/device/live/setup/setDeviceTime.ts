/*
 * Builds the request that sets a sensor's clock. The preparation sends it as a question and waits
 * for the answer, whereas `setDeviceTime` dispatches it without waiting.
 */
import type { Dispatch } from 'redux';
import type { StoreAction } from '@/core/reducer';
import { M2D, ReadWriteWrapperActions } from '@/framework/ble/public';
import { setUpRequest } from './setUpQuestion';

const two = (value: number) => String(value).padStart(2, '0');

/** Sensors keep UTC and are told the phone's offset in quarters of an hour. */
export const getTimeObj = (time = new Date()) => {
  const date = [time.getUTCFullYear(), two(time.getUTCMonth() + 1), two(time.getUTCDate())].join('/');
  const clock = [time.getUTCHours(), time.getUTCMinutes(), time.getUTCSeconds()].map(two).join(':');
  // `getTimezoneOffset` is negative east of UTC, so the sign is turned: -330 gives 22, and 300
  // gives -20.
  const quarters = -new Date().getTimezoneOffset() / 15;
  const zone = quarters < 0 ? String(quarters) : `+${Math.abs(quarters)}`;
  return { request_type: M2D.time, current_time: `+QLTS: "${date},${clock}${zone},0"` };
};

export const setDeviceTime = (dispatch: Dispatch<StoreAction>, time?: Date): void => {
  dispatch(ReadWriteWrapperActions.dataFormAndWrite(setUpRequest(getTimeObj(time))));
};
