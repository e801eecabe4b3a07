// Carries pushes, links and changes of the network to the browser build, which no push service
// and no system link reaches.
import { settings } from '@/core/config/settings';
import type { PushMessage } from './push.types';
import { textStorage } from './textStorage';

export type PhoneFrame =
  | { kind: 'push'; mode: 'foreground' | 'background' | 'tap'; message: PushMessage }
  | { kind: 'link'; url: string }
  | { kind: 'network'; online: boolean };

type Listener = (frame: PhoneFrame) => void;

const tokenKey = 'phone.pushToken';
const reopenAfterMs = 1000;
const listeners = new Set<Listener>();
let socket: WebSocket | undefined;

export function readPushToken(): string {
  const known = textStorage.getItem(tokenKey);
  if (known) return known;
  const token = `browser-${crypto.randomUUID()}`;
  textStorage.setItem(tokenKey, token);
  return token;
}

function open(): void {
  if (socket || !settings.PHONE_SOCKET_URL || typeof WebSocket === 'undefined') return;
  const opened = new WebSocket(`${settings.PHONE_SOCKET_URL}?token=${encodeURIComponent(readPushToken())}`);
  socket = opened;
  opened.onmessage = ({ data }) => {
    const frame = JSON.parse(String(data)) as PhoneFrame;
    listeners.forEach(listener => listener(frame));
  };
  opened.onclose = () => {
    if (socket !== opened) return;
    socket = undefined;
    setTimeout(() => listeners.size > 0 && open(), reopenAfterMs);
  };
}

/** The next token is a new one, and the socket is opened anew under it. */
export function forgetPushToken(): void {
  textStorage.removeItem(tokenKey);
  const old = socket;
  socket = undefined;
  old?.close();
  if (listeners.size > 0) open();
}

/** While a page is still loading, a browser holds its script for as long as a socket takes to be made. */
function openOnceLoaded(): void {
  if (typeof document === 'undefined' || document.readyState === 'complete') open();
  else window.addEventListener('load', open, { once: true });
}

export function listenToPhoneSocket(listener: Listener): () => void {
  listeners.add(listener);
  openOnceLoaded();
  return () => void listeners.delete(listener);
}
