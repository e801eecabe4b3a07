// Opening and closing the two websockets, and what arrives over them.
import { action } from '@/core/sagas/operation';

/**
 * Keys the manager's record of sockets. A further type needs an entry there and a place in its
 * `socketTypes`, the list that opening and closing all of them goes through.
 */
export type SocketType = 'DEVICE' | 'ORG';

/**
 * Commands and the sockets' own reports pass through one queue of the manager. A closing and an
 * error carry the slug because the reopening is planned from it. `deafSince` defaults to the
 * moment at which the action is made, unless the caller gives another.
 */
export const WebSocketActions = {
  openAllWebSocket: action('FRAMEWORK/WEBSOCKET/WS_OPEN_ALL', (slug: string) => ({ slug })),
  closeAllWebSocket: action('FRAMEWORK/WEBSOCKET/WS_FORCE_CLOSE_ALL'),
  openWebSocket: action('FRAMEWORK/WEBSOCKET/WS_OPEN', (slug: string, socketType: SocketType) => ({
    slug,
    socketType,
  })),
  forceCloseWebSocket: action('FRAMEWORK/WEBSOCKET/WS_FORCE_CLOSE', (socketType: SocketType) => ({ socketType })),
  webSocketOpened: action('FRAMEWORK/WEBSOCKET/WS_OPENED', (socketType: SocketType) => ({ socketType })),
  webSocketClosed: action(
    'FRAMEWORK/WEBSOCKET/WS_CLOSED',
    (socketType: SocketType, slug: string, deafSince: number = Date.now()) => ({ socketType, slug, deafSince }),
  ),
  webSocketOnError: action('FRAMEWORK/WEBSOCKET/WS_ERROR', (slug: string, socketType: SocketType) => ({
    slug,
    socketType,
  })),
};

/**
 * The manager's queue listens for all values of this object: a type that is missing here never
 * reaches `handle`, and an added one needs a case there.
 */
export const WebSocketActionTypes = {
  WS_OPEN_ALL: WebSocketActions.openAllWebSocket.type,
  WS_CLOSE_ALL: WebSocketActions.closeAllWebSocket.type,
  WS_OPEN: WebSocketActions.openWebSocket.type,
  WS_FORCE_CLOSE: WebSocketActions.forceCloseWebSocket.type,
  WS_OPENED: WebSocketActions.webSocketOpened.type,
  WS_CLOSED: WebSocketActions.webSocketClosed.type,
  WS_ERROR: WebSocketActions.webSocketOnError.type,
} as const;

/** A frame of the cloud; `action` and `payload` depend on the module. */
export interface WebSocketMessage {
  module: string;
  action?: string;
  payload?: unknown;
  slug?: string;
}

/**
 * The frame's `action` is called `change` inside, since `action` is the imported helper here. A
 * frame without a slug gets an empty string.
 */
export const messageReceivedActions = action(
  'FRAMEWORK/WEBSOCKET/MESSAGE/WS_MESSAGE_RECEIVED',
  ({ module, action: change, payload, slug = '' }: WebSocketMessage) => ({ module, action: change, payload, slug }),
);

/** The last three pass only between a socket and its own task. */
export const WebSocketMessageActionTypes = {
  WS_MESSAGE_RECEIVED: messageReceivedActions.type,
  WS_OPENED: 'FRAMEWORK/WEBSOCKET/MESSAGE/WS_OPENED',
  WS_CLOSED: 'FRAMEWORK/WEBSOCKET/MESSAGE/WS_CLOSED',
  WS_ON_ERROR: 'FRAMEWORK/WEBSOCKET/MESSAGE/WS_ON_ERROR',
} as const;
