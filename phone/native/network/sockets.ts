/*
 * Hands the app's socket calls on as one-way messages under the number the app gave, and emits
 * what comes back under the event's own name, with the remaining fields as its data.
 */
import { modules } from '../modules';
import { emit } from '../callables';
import { on, tell } from '../wire';

modules.WebSocketModule = {
  connect: (url: string, protocols: string[] | null, options: { headers?: object } | null, id: number) =>
    tell('socket.open', { id, url, protocols, headers: options?.headers }),
  send: (text: string, id: number) => tell('socket.send', { id, text }),
  sendBinary: (base64: string, id: number) => tell('socket.send', { id, base64 }),
  close: (code: number, reason: string, id: number) => tell('socket.close', { id, code, reason }),
};
on('socket', ({ event, ...data }: { event: string }) => emit(event, data));
