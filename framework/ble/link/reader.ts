import { call, cancelled, put } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice, BluetoothError } from '@/core/phone/bluetooth.types';
import { base64StringToByteArray } from '@/core/utils/bytes';
import { getOrCreateManager } from '../manager';
import type { RadioFailure } from '../readWrite/actions';
import { readDoneChannel, type ReadItem } from './channels';

const toItem = (error: BluetoothError | null, value: string | null): ReadItem => {
  if (!error && value !== null) return { data: base64StringToByteArray(value) };
  console.warn('Read BLE Device error:', error?.message);
  return { error: error ?? 'unknown error' };
};

/** Hands on what the sensor sends, for as long as the link is up. */
export function* readBLEDataHelper(device: BLEDevice, service: string, characteristic: string) {
  const manager = getOrCreateManager();
  let unsubscribe = () => {};
  // A recording comes in dozens of packets. They go straight to who gathers them: a step of a workflow for each cost
  // more than reading it.
  const failure = () =>
    new Promise<never>((_, fail) => {
      unsubscribe = manager.subscribe(device.id, service, characteristic, (error, value) => {
        try {
          readDoneChannel.put(toItem(error, value));
        } catch (unreadable) {
          fail(unreadable);
        }
      });
    });
  try {
    yield* call(failure);
  } catch (error) {
    console.warn('Reading from the sensor failed', describeError(error));
    yield* put(readDoneChannel, { error: (error as RadioFailure | undefined) || 'unknown error' });
  } finally {
    unsubscribe();
    if (yield* cancelled()) console.info('Read subscription removed');
  }
}
