// Offers each message to the request that waits for it, whether or not there is one.
import { put, take } from 'typed-redux-saga';
import { readDoneChannel } from '../link/channels';
import { ReadWriteWrapperActions } from './actions';

export function* readWrapperSaga() {
  while (true) {
    const { data, error } = yield* take(readDoneChannel);
    if (data) yield* put(ReadWriteWrapperActions._formedReadDataReady(data));
    else yield* put(ReadWriteWrapperActions.forwardRWReadHandlerErrorToRWWrapper(error));
  }
}
