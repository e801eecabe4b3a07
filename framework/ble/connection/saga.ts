// Owns the one link. Each action is handled whole before the next one is taken.
import type { Task } from 'redux-saga';
import { call, cancel, fork, put, take } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { queueOf } from '../queues';
import { selectConnection } from '../selectors';
import { ConnectionManagerActions, ConnectionStateType, type PostConnectionSetup } from './actions';
import { connectDeviceTaskSaga } from './connectDeviceTask';
import { disconnectBLEDevice } from './disconnectBLEDevice';
import { watchDeviceDisconnect } from './watchDeviceDisconnect';

const { connectDevice, disconnectDevice, setConnectionManagerPostSetup, updateConnectionState } =
  ConnectionManagerActions;

/**
 * Shared by the handlers for as long as the saga runs. Tasks stay here after they finish;
 * cancelling a finished one does nothing.
 */
interface Link {
  postConnectionSetup?: PostConnectionSetup;
  connectTask?: Task;
  disconnectWatcher?: Task;
}

/**
 * Also does its work after an attempt that succeeded: the cancel then has no effect, but the
 * disconnect ends the standing link.
 */
function* endAttempt({ connectTask }: Link, occasion: 'connect' | 'disconnect') {
  if (!connectTask) return;
  console.info(`Cancelling prev. connect device task in ${occasion} action`);
  yield* cancel(connectTask);
  yield* call(disconnectBLEDevice);
}

function* onConnect(link: Link, action: ReturnType<typeof connectDevice>) {
  // The old watcher must go before the old link is ended. Otherwise it would report that end as a
  // `disconnectDevice`, which would wait in the queue and then end the new connection.
  if (link.disconnectWatcher) yield* cancel(link.disconnectWatcher);
  link.disconnectWatcher = yield* fork(watchDeviceDisconnect, action.device);
  console.debug(`Connecting to ${action.device.localName}`);
  yield* endAttempt(link, 'connect');
  // Forked, not called, so that the loop can take a disconnect or another connect while this
  // attempt still hangs.
  link.connectTask = yield* fork(connectDeviceTaskSaga, action, link.postConnectionSetup);
}

function* onDisconnect(link: Link, { device }: ReturnType<typeof disconnectDevice>) {
  if (link.disconnectWatcher) yield* cancel(link.disconnectWatcher);
  yield* endAttempt(link, 'disconnect');
  // A cancelled attempt reports no end of its own, so the state may still be CONNECTING here. When
  // already DISCONNECTED, the intermediate state is skipped.
  const { state } = yield* selectState(selectConnection);
  if (state !== ConnectionStateType.DISCONNECTED)
    yield* put(updateConnectionState(ConnectionStateType.DISCONNECTING, device));
  yield* call(disconnectBLEDevice, device);
  yield* put(updateConnectionState(ConnectionStateType.DISCONNECTED));
}

export function* watchConnectionManagerSaga() {
  // Opened once, before the loop, so that actions sent while a handler is busy wait their turn.
  const actions = yield* queueOf(connectDevice, disconnectDevice, setConnectionManagerPostSetup);
  const link: Link = {};
  while (true) {
    const action = yield* take(actions);
    if (action.type === connectDevice.type) yield* onConnect(link, action);
    else if (action.type === disconnectDevice.type) yield* onDisconnect(link, action);
    else link.postConnectionSetup = action.postConnectionSetup;
  }
}
