// Says that changes were missed, once changes are heard again: what the cloud tells between a list's answer and the
// opening of a websocket would reach nobody.
import { all, delay, put, race, take, takeLatest } from 'typed-redux-saga';
import { cameBack, newsMissed } from '@/core/channels/missedNews';
import { type SocketType, WebSocketActions } from '@/core/channels/websocket/actions';
import type { StoreAction } from '@/core/reducer';

/** Wait no longer than this for the websockets: if one can't be opened, the lists are read again all the same. */
const patienceMs = 3000;

const isOpened = (socketType: SocketType) => (action: StoreAction & { socketType?: SocketType }) =>
  action.type === WebSocketActions.webSocketOpened.type && action.socketType === socketType;

function* announce() {
  const { isAwayAgain } = yield* race({
    isHeard: all([take(isOpened('DEVICE')), take(isOpened('ORG'))]),
    isLate: delay(patienceMs),
    isAwayAgain: take(WebSocketActions.closeAllWebSocket.type),
  });
  if (!isAwayAgain) yield* put(newsMissed());
}

export function* watchReturns() {
  yield* takeLatest(cameBack.type, announce);
}
