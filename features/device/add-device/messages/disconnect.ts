import { put } from 'typed-redux-saga';
import { ConnectionManagerActions } from '@/framework/ble/public';

export function* disconnectFromDevice() {
  yield* put(ConnectionManagerActions.disconnectDevice());
}
