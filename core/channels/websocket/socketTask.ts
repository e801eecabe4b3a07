// Runs one websocket from its opening to its end and reports that end exactly once.
import type { EventChannel } from 'redux-saga';
import { call, cancelled, put, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import {
  messageReceivedActions,
  WebSocketActions,
  WebSocketMessageActionTypes as Types,
  type SocketType,
} from './actions';
import { socketEvents, type SocketEvent } from './socketEvents';

/**
 * A close puts no action here: the task's finally block does that on every way out, and a second
 * one would report the same end twice.
 */
function* report(event: SocketEvent, socketType: SocketType, slug: string) {
  switch (event.type) {
    case Types.WS_OPENED:
      console.info(`WebSocket opened for = ${socketType} | slug = ${slug}`);
      yield* put(WebSocketActions.webSocketOpened(socketType));
      break;
    case Types.WS_MESSAGE_RECEIVED:
      yield* put(messageReceivedActions(event.message));
      break;
    case Types.WS_ON_ERROR:
      // Never the whole event: it holds the address, and the address the token.
      console.warn('WebSocket onerror event message =', event.reason, `| ${socketType} | slug = ${slug}`);
      yield* put(WebSocketActions.webSocketOnError(slug, socketType));
      break;
    case Types.WS_CLOSED:
      if (event.deafSince) console.warn(`WebSocket silent for = ${socketType} | slug = ${slug}`);
      break;
  }
}

/**
 * Handles one event fully before it takes the next, and leaves the loop at the close, before the
 * END that follows it in the channel.
 */
export function* WebSocketMessageTask(address: string, socketType: SocketType, slug: string) {
  let events: EventChannel<SocketEvent> | undefined;
  let deafSince: number | undefined;
  try {
    events = yield* call(socketEvents, address);
    let event: SocketEvent;
    do {
      event = yield* take(events);
      yield* report(event, socketType, slug);
    } while (event.type !== Types.WS_CLOSED);
    deafSince = event.deafSince;
  } catch (error) {
    VTBugsnag.notify('Error in websocket handler:', error);
  } finally {
    // Still undefined if creating the websocket threw. Otherwise this stops the silence timer and
    // unhooks the callbacks before closing the socket, so no late event arrives.
    events?.close();
    if (yield* cancelled()) console.info(`WebSocket closed by the app for = ${socketType}`);
    // Runs after a close, an error and a cancellation alike. The time is set only where the
    // silence timer ended the socket; a close by the server leaves it undefined.
    yield* put(WebSocketActions.webSocketClosed(socketType, slug, deafSince));
  }
}
