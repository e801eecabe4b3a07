// Turns the callbacks of one websocket into events that its task takes one by one.
import { buffers, END, eventChannel } from 'redux-saga';
import { isRecord } from '@/core/utils/records';
import { WebSocketMessageActionTypes as Types, type WebSocketMessage } from './actions';
import { watchForSilence } from './silence';

export type SocketEvent =
  | { type: typeof Types.WS_OPENED }
  | { type: typeof Types.WS_MESSAGE_RECEIVED; message: WebSocketMessage }
  /** Since when nothing came, where nobody has closed it: it had died without a word. */
  | { type: typeof Types.WS_CLOSED; deafSince?: number }
  | { type: typeof Types.WS_ON_ERROR; reason: string };

/** What isn't a JSON object is dropped; only its length is told, since it may hold anything. */
function readFrame(data: unknown): WebSocketMessage | undefined {
  if (typeof data !== 'string') return undefined;
  try {
    const frame: unknown = JSON.parse(data);
    if (isRecord(frame) && typeof frame.module === 'string') return frame as unknown as WebSocketMessage;
  } catch {
    // Text that is no JSON is dropped below, like JSON that names no module.
  }
  console.warn('Unreadable websocket frame dropped, length =', data.length);
  return undefined;
}

export const socketEvents = (address: string) =>
  eventChannel<SocketEvent>(emit => {
    const socket = new WebSocket(address);
    const close = (deafSince?: number) => {
      emit({ type: Types.WS_CLOSED, deafSince });
      emit(END);
    };
    const silence = watchForSilence(close);
    socket.onopen = () => {
      silence.hears();
      emit({ type: Types.WS_OPENED });
    };
    socket.onmessage = ({ data }) => {
      silence.hears();
      const message = readFrame(data);
      if (message) emit({ type: Types.WS_MESSAGE_RECEIVED, message });
    };
    // Phones say why; browsers keep it to themselves.
    socket.onerror = event => emit({ type: Types.WS_ON_ERROR, reason: (event as { message?: string }).message ?? '' });
    socket.onclose = () => close();
    return () => {
      silence.stop();
      socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
      socket.close();
    };
  }, buffers.expanding(64));
