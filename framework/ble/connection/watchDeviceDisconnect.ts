// Turns the loss of a link into the same disconnect that a screen would ask for.
import { call, put, take } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import type { BLEDevice, BluetoothError } from '@/core/phone/bluetooth.types';
import type { StoreAction } from '@/core/reducer';
import { bleManager } from '../manager';
import { empty, eventQueue } from '../queues';
import { ConnectionManagerActions, ConnectionStateType } from './actions';

interface LinkEnd {
  error: BluetoothError | null;
}

const disconnectionsOf = (id: string) =>
  eventQueue<LinkEnd>(
    emit => bleManager.globalObject?.listenToDisconnection(id, error => emit({ error })) ?? (() => {}),
  );

const isLinkUp = (action: StoreAction): boolean =>
  action.type === ConnectionManagerActions.updateConnectionState.type &&
  (action as ReturnType<typeof ConnectionManagerActions.updateConnectionState>).state === ConnectionStateType.CONNECTED;

function* onLinkEnd(device: BLEDevice, { error }: LinkEnd) {
  if (error) {
    console.warn('Disconnected from Device with error: ', describeError(error));
    yield* put(ConnectionManagerActions.connectionManagerError(error));
  } else console.info('Disconnected from Device without error');
  yield* put(ConnectionManagerActions.disconnectDevice(device));
}

export function* watchDeviceDisconnect(device: BLEDevice) {
  const ends = yield* call(disconnectionsOf, device.id);
  try {
    // Ends that arrive before the new link is up belong to an earlier link to the same sensor, and are dropped.
    yield* take(isLinkUp);
    empty(ends);
    while (true) yield* onLinkEnd(device, yield* take(ends));
  } catch (error) {
    console.warn('disconnectionChannel error: ', describeError(error));
  } finally {
    ends.close();
  }
}
