// Takes the messages of both websockets in small heaps, in the order of their arrival.
import { buffers } from 'redux-saga';
import { actionChannel, call, delay, flush, race, take } from 'typed-redux-saga';
import { messageReceivedActions, WebSocketActions, type WebSocketMessage } from '@/core/channels/websocket/actions';
import { safeSaga } from '@/core/sagas/safeSaga';
import { gatherMessages } from './gatherMessages';
import { onMessageReceived } from './onMessageReceived';

const gatherMs = 100;

export function* watchWebsocketMessageHandlerSaga() {
  const received = yield* actionChannel<WebSocketMessage & { type: string }>(messageReceivedActions.type, buffers.expanding(64));
  while (true) {
    const first = yield* take(received);
    // Messages of an organisation that was just left must not reach the next one's lists.
    const { isLeft } = yield* race({ isLeft: take(WebSocketActions.closeAllWebSocket.type), isDue: delay(gatherMs) });
    const rest = yield* flush(received);
    if (isLeft) continue;
    for (const message of gatherMessages([first, ...rest])) yield* call(safeSaga(onMessageReceived), message);
  }
}
