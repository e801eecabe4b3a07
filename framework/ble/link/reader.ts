import { call, cancelled, put, take } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice, BluetoothError } from '@/core/phone/bluetooth.types';
import { base64StringToByteArray } from '@/core/utils/bytes';
import { getOrCreateManager } from '../manager';
import { eventQueue } from '../queues';
import type { RadioFailure } from '../readWrite/actions';
import { readDoneChannel, type ReadItem } from './channels';

interface Notification {
  error: BluetoothError | null;
  value: string | null;
}

const toItem = ({ error, value }: Notification): ReadItem => {
  if (!error && value !== null) return { data: base64StringToByteArray(value) };
  console.warn('Read BLE Device error:', error?.message);
  return { error: error ?? 'unknown error' };
};

/** Hands on what the sensor sends, for as long as the link is up. */
export function* readBLEDataHelper(device: BLEDevice, service: string, characteristic: string) {
  const manager = getOrCreateManager();
  const notifications = yield* call(() =>
    eventQueue<Notification>(emit =>
      manager.subscribe(device.id, service, characteristic, (error, value) => emit({ error, value })),
    ),
  );
  try {
    while (true) yield* put(readDoneChannel, toItem(yield* take(notifications)));
  } catch (error) {
    console.warn('Reading from the sensor failed', describeError(error));
    yield* put(readDoneChannel, { error: (error as RadioFailure | undefined) || 'unknown error' });
  } finally {
    notifications.close();
    if (yield* cancelled()) console.info('Read subscription removed');
  }
}
