import { WebSocket } from 'ws';
import type { Handlers, Tell } from '../wire';
import type { NetworkState } from '.';

interface Opening {
  id: number;
  url: string;
  protocols?: string[];
  headers?: Record<string, string>;
}

export const createSockets = (tell: Tell, network: () => NetworkState) => {
  const sockets = new Map<number, WebSocket>();
  const open = ({ id, url, protocols, headers }: Opening) => {
    const tellApp = (event: string, data: object) => tell('socket', { event, id, ...data });
    if (!network().isOnline) return tellApp('websocketFailed', { message: 'Unable to resolve host' });
    if (network().isSilent) return undefined;
    const { host, origin } = new URL(url);
    const socket = new WebSocket(url, protocols ?? [], {
      headers: { ...headers, host },
      origin: headers?.origin ?? origin.replace(/^ws/, 'http'),
    });
    sockets.set(id, socket);
    socket.on('open', () => tellApp('websocketOpen', { protocol: socket.protocol }));
    socket.on('message', (data: Buffer, isBinary) =>
      tellApp(
        'websocketMessage',
        isBinary ? { type: 'binary', data: data.toString('base64') } : { type: 'text', data: data.toString() },
      ),
    );
    socket.on('close', (code, reason) => tellApp('websocketClosed', { code, reason: reason.toString() }));
    socket.on('error', ({ message }) => tellApp('websocketFailed', { message }));
    return undefined;
  };
  const handlers: Handlers = {
    'socket.open': open,
    'socket.send': ({ id, text, base64 = '' }: { id: number; text?: string; base64?: string }) => {
      const socket = sockets.get(id);
      if (socket?.readyState === WebSocket.OPEN) socket.send(text ?? Buffer.from(base64, 'base64'));
    },
    'socket.close': ({ id, code, reason }: { id: number; code?: number; reason?: string }) =>
      sockets.get(id)?.close(code || 1000, reason ?? ''),
  };
  const closeAll = () => {
    for (const socket of sockets.values()) socket.terminate();
    sockets.clear();
  };
  /** The app still takes them for open. */
  const loseAll = () => {
    for (const socket of sockets.values()) {
      socket.removeAllListeners();
      socket.on('error', () => undefined);
      socket.terminate();
    }
    sockets.clear();
  };
  return { handlers, closeAll, loseAll };
};
