// Gathers the packets of each message, whether or not somebody waits for it.
import { put, take } from 'typed-redux-saga';
import { readDoneChannel } from '../link/channels';
import { ReadWriteWrapperActions } from './actions';

const hasMore = (packet: Uint8Array) => packet[3] !== 0;

export function* readWrapperSaga() {
  let packets: Uint8Array[] = [];
  while (true) {
    const { data, error } = yield* take(readDoneChannel);
    if (error) yield* put(ReadWriteWrapperActions.forwardRWReadHandlerErrorToRWWrapper(error));
    if (!data) continue;
    packets.push(data);
    if (hasMore(data)) continue;
    yield* put(ReadWriteWrapperActions._formedReadDataReady(packets));
    packets = [];
  }
}
