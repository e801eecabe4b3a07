/*
 * Plays push messaging in the browser: pushes arrive as frames of the phone socket, and a frame's
 * mode decides which listeners get it. `deleteToken` forgets the token, reads it again and tells
 * the result to the token listeners.
 */
import { forgetPushToken, listenToPhoneSocket, readPushToken } from './phoneSocket';
import type { PushMessage, PushMessaging } from './push.types';

export type { PushMessage } from './push.types';

type Handler = (message: PushMessage) => void;

const tokenListeners = new Set<(token: string) => void>();
let onBackground: Handler | undefined;
let stopBackground: (() => void) | undefined;

const listenTo = (mode: 'foreground' | 'background' | 'tap', handler: Handler): (() => void) =>
  listenToPhoneSocket(frame => {
    if (frame.kind === 'push' && frame.mode === mode) handler(frame.message);
  });

export const pushMessaging: PushMessaging = {
  readToken: async () => readPushToken(),
  deleteToken: async () => {
    forgetPushToken();
    const token = readPushToken();
    tokenListeners.forEach(listener => listener(token));
  },
  listenToTokenChange: handler => {
    tokenListeners.add(handler);
    return () => void tokenListeners.delete(handler);
  },
  listenToForegroundPush: handler => listenTo('foreground', handler),
  handleBackgroundPush: handler => {
    onBackground = handler;
    // Joins the socket once. The listener looks up `onBackground` at each push, so a later handler
    // takes over without a second subscription.
    stopBackground ??= listenTo('background', message => onBackground?.(message));
  },
  listenToOpenedPush: handler => listenTo('tap', handler),
  readInitialPush: async () => null,
};
