import type { Task } from 'redux-saga';
import { cancel, fork, take } from 'typed-redux-saga';
import { ServiceCharsDiscoveryState, setServiceAndCharsDiscoveryState } from '../link/actions';
import { queueOf } from '../queues';
import { readWrapperSaga } from './messageCollector';
import { writeWrapperSaga } from './requestServer';

/** Requests are served exactly while the link is ready; each link starts with empty queues. */
export function* watchReadWriteWrapperSaga() {
  const updates = yield* queueOf(setServiceAndCharsDiscoveryState);
  const tasks: Task[] = [];
  while (true) {
    const { state } = yield* take(updates);
    yield* cancel(tasks.splice(0));
    if (state === ServiceCharsDiscoveryState.RW_READY)
      tasks.push(yield* fork(writeWrapperSaga), yield* fork(readWrapperSaga));
  }
}
