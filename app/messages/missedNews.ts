// Says that changes were missed, once changes are heard again: what the cloud tells between a list's answer and the
// opening of a websocket would reach nobody.
import { all, call, delay, put, race, take, takeLatest } from 'typed-redux-saga';
import { cameBack, fewNewsMissed, newsMissed } from '@/core/channels/missedNews';
import { type SocketType, WebSocketActions } from '@/core/channels/websocket/actions';
import type { StoreAction } from '@/core/reducer';
import type { ActionOf } from '@/core/sagas/operation';
import { ownShare } from '@/core/utils/pauses';

const { openAllWebSocket, closeAllWebSocket, webSocketOpened, webSocketClosed } = WebSocketActions;

/** Wait no longer than this for the websockets: if one can't be opened, the lists are read again all the same. */
const patienceMs = 3000;
/** One that has stayed open for about so long will stay. Phones that it has left together read at times of their own. */
const steadyAfterMs = 10_000;
/** Whoever has heard nothing for longer has missed more than a few changes. */
const longestFewMs = 60_000;

const isOpened = (socketType: SocketType) => (action: StoreAction & { socketType?: SocketType }) =>
  action.type === webSocketOpened.type && action.socketType === socketType;

function* untilSteady() {
  yield* take(webSocketOpened.type);
  yield* delay(ownShare(steadyAfterMs));
}

/** The cloud closes every websocket now and then. One that never stays open must not have the lists read each time. */
function* announceReopenings(slug: string) {
  for (let deafSince = Infinity; ;) {
    const { closed } = yield* race({
      closed: take<ActionOf<typeof webSocketClosed>>(webSocketClosed.type),
      isSteady: call(untilSteady),
    });
    if (closed) deafSince = Math.min(deafSince, closed.deafSince);
    else {
      yield* put(Date.now() - deafSince > longestFewMs ? newsMissed() : fewNewsMissed(slug));
      deafSince = Infinity;
    }
  }
}

function* announce({ type, slug }: ActionOf<typeof openAllWebSocket | typeof cameBack>) {
  const { isAwayAgain } = yield* race({
    isHeard: all([take(isOpened('DEVICE')), take(isOpened('ORG'))]),
    isLate: delay(patienceMs),
    isAwayAgain: take(closeAllWebSocket.type),
  });
  if (isAwayAgain) return;
  yield* put(type === cameBack.type ? newsMissed() : fewNewsMissed(slug));
  yield* announceReopenings(slug);
}

/** Whoever is back says so right after asking for the websockets, and by that ends the first run. */
export function* watchReturns() {
  yield* takeLatest([openAllWebSocket.type, cameBack.type], announce);
}
