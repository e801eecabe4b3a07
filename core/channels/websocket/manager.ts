// Keeps at most one websocket of each type and opens it again when it was not the app that closed it.
// Actions are handled one at a time in the order of their arrival; waiting for a reopening happens
// beside that queue, and every closing of all sockets makes the reopenings planned before it void.
import { buffers, type Task } from 'redux-saga';
import { actionChannel, call, cancel, delay, fork, put, take, takeEvery } from 'typed-redux-saga';
import { eventWebsocketsRestarted, nativeEventEmitter } from '@/core/config/events';
import { settings } from '@/core/config/settings';
import { ownShare, pauseAfterMs } from '@/core/utils/pauses';
import { safeSaga } from '@/core/sagas/safeSaga';
import type { ActionOf } from '@/core/sagas/operation';
import { WebSocketActions, WebSocketActionTypes as Types, type SocketType } from './actions';
import { getURL } from './address';
import { WebSocketMessageTask } from './socketTask';

interface SocketEntry {
  url: string;
  isOpened: boolean;
  /** How often it has ended in a row before anything was heard. */
  failures: number;
  isForceClosed: boolean;
  task?: Task;
}

const reopenAfterCloseMs = 2000;
const reopenAfterErrorMs = 3000;
const socketTypes: readonly SocketType[] = ['DEVICE', 'ORG'];

const newEntry = (url: string, failures = 0): SocketEntry => ({
  url,
  isOpened: false,
  failures,
  isForceClosed: false,
});

/** A cloud that starts again must not be met by all phones at once, nor by each every three seconds. */
const pauseBefore = (firstMs: number, failures: number): number =>
  failures > 1 ? pauseAfterMs(failures) : ownShare(firstMs);

class SocketManager {
  private readonly sockets: Record<SocketType, SocketEntry> = {
    DEVICE: newEntry(settings.DEVICE_WS_ENDPOINT),
    ORG: newEntry(settings.ORG_WS_ENDPOINT),
  };
  /** Raised whenever everything is closed: what was planned under an older number no longer counts. */
  private generation = 0;
  /** Closings that still wait in the queue. */
  private closingsAhead = 0;

  /**
   * Called as soon as a closing is asked for, ahead of the queue: a reopening that falls due meanwhile must not slip in
   * behind it.
   */
  expectClosing = () => {
    this.generation += 1;
    this.closingsAhead += 1;
  };

  *handle(action: ActionOf<typeof WebSocketActions>) {
    switch (action.type) {
      case Types.WS_OPEN_ALL:
        return yield* this.openWSIfNotOpened(action.slug);
      case Types.WS_CLOSE_ALL:
        this.closingsAhead -= 1;
        this.generation += 1;
        return yield* this.closeAllSocketIfOpened();
      case Types.WS_OPEN:
        return yield* this.open(action.socketType, action.slug);
      case Types.WS_FORCE_CLOSE:
        return yield* this.forceClose(action.socketType);
      case Types.WS_OPENED:
        Object.assign(this.sockets[action.socketType], { isOpened: true, failures: 0 });
        return;
      case Types.WS_CLOSED:
        return yield* this.closed(action.socketType, action.slug);
      case Types.WS_ERROR:
        return yield* this.failed(action.socketType, action.slug);
    }
  }

  private *openWSIfNotOpened(slug: string) {
    if (this.closingsAhead > 0) return;
    for (const type of socketTypes) {
      const { isOpened, isForceClosed } = this.sockets[type];
      // A socket that is being closed still counts as open, but its end is already queued ahead of this opening.
      if (!isOpened || isForceClosed) yield* put(WebSocketActions.openWebSocket(slug, type));
    }
  }

  private *closeAllSocketIfOpened() {
    for (const type of socketTypes) yield* this.forceClose(type);
  }

  private *open(type: SocketType, slug: string) {
    const socket = this.sockets[type];
    if (socket.isOpened) return console.warn(`Websocket is already opened for ${type}`);
    if (socket.task) return;
    const { generation } = this;
    const address = yield* call(getURL, socket.url, slug);
    if (!address || generation !== this.generation) return;
    if (address === 'later') {
      yield* this.plan(reopenAfterErrorMs, () => put(WebSocketActions.openWebSocket(slug, type)));
      return;
    }
    socket.task = yield* fork(safeSaga(WebSocketMessageTask, { survivesLogout: true }), address, type, slug);
  }

  private *forceClose(type: SocketType) {
    const socket = this.sockets[type];
    if (!socket.task) return;
    socket.isForceClosed = true;
    yield* cancel(socket.task);
  }

  private *closed(type: SocketType, slug: string) {
    const { url, isForceClosed, isOpened, failures } = this.sockets[type];
    this.sockets[type] = newEntry(url, isForceClosed || isOpened ? failures : failures + 1);
    if (isForceClosed) return;
    const pauseMs = pauseBefore(reopenAfterCloseMs, this.sockets[type].failures);
    yield* this.plan(pauseMs, () => put(WebSocketActions.openWebSocket(slug, type)));
  }

  /** The other websocket still hears, so it stays. */
  private *failed(type: SocketType, slug: string) {
    this.sockets[type].failures += 1;
    yield* this.forceClose(type);
    const pauseMs = pauseBefore(reopenAfterErrorMs, this.sockets[type].failures);
    yield* this.plan(pauseMs, () => put(WebSocketActions.openWebSocket(slug, type)));
  }

  private *plan(milliseconds: number, reopen: () => Generator<unknown, unknown>) {
    const { generation } = this;
    const isDue = () => generation === this.generation;
    yield* fork(function* later() {
      yield* delay(milliseconds);
      if (isDue()) yield* call(reopen);
    });
  }
}

export function* watchAllOpenWebSocketSaga() {
  const manager = new SocketManager();
  const queue = yield* actionChannel<ActionOf<typeof WebSocketActions>>(Object.values(Types), buffers.expanding(16));
  yield* takeEvery(Types.WS_CLOSE_ALL, manager.expectClosing);
  // After a restart of all workflows both websockets are gone, and only the screens know for whom they were open.
  nativeEventEmitter.emit(eventWebsocketsRestarted);
  while (true) yield* manager.handle(yield* take(queue));
}
