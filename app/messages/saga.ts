// Takes the messages of both websockets in small batches, in the order of their arrival.
import { buffers, type Channel } from 'redux-saga';
import { actionChannel, call, delay, flush, race, take } from 'typed-redux-saga';
import { messageReceivedActions, WebSocketActions, type WebSocketMessage } from '@/core/channels/websocket/actions';
import { safeSaga } from '@/core/sagas/safeSaga';
import { gatherMessages } from './gatherMessages';
import { onMessageReceived } from './onMessageReceived';

const gatherMs = 100;
// On a large site one batch can take longer than a finger waits for its answer.
const longestWorkMs = 30;

function* handleBatch(messages: readonly WebSocketMessage[]) {
  let startedAt = Date.now();
  for (const message of messages) {
    yield* call(safeSaga(onMessageReceived), message);
    if (Date.now() - startedAt < longestWorkMs) continue;
    yield* delay(0);
    startedAt = Date.now();
  }
}

function* handleNext(first: WebSocketMessage, received: Channel<WebSocketMessage & { type: string }>) {
  yield* delay(gatherMs);
  yield* handleBatch(gatherMessages([first, ...(yield* flush(received))]));
}

export function* watchWebsocketMessageHandlerSaga() {
  const received = yield* actionChannel<WebSocketMessage & { type: string }>(
    messageReceivedActions.type,
    buffers.expanding(64),
  );
  while (true) {
    const first = yield* take(received);
    // Messages of an organisation that was just left must not reach the next one's lists.
    const { isLeft } = yield* race({
      isLeft: take(WebSocketActions.closeAllWebSocket.type),
      isDone: call(handleNext, first, received),
    });
    if (isLeft) yield* flush(received);
  }
}
