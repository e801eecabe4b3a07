// What reaches a phone past the network: simulated sensors nearby, and the push service. Both live in the local cloud.
import { randomUUID } from 'node:crypto';
import { WebSocket } from 'ws';
import type { Handlers, Tell } from './wire';

type Call = { resolve: (result: unknown) => void; reject: (error: unknown) => void };
interface RadioFrame {
  id: number;
  event?: string;
  error?: object;
  result?: unknown;
}
export type PushFrame =
  | { kind: 'link'; url: string }
  | { kind: 'push'; mode: 'tap' | 'foreground' | 'background'; message: object };

const makeRadio = (connect: (path: string) => WebSocket, tell: Tell) => {
  const calls = new Map<number, Call>();
  let lastCall = 0;
  let opened: Promise<WebSocket> | undefined;
  const hear = (line: string) => {
    const { id, ...frame } = JSON.parse(line) as RadioFrame;
    // Not before the answers that have come with it are on their way: a reply never overtakes the word of its request.
    if (frame.event) return void setImmediate(() => tell('radio', frame));
    const call = calls.get(id);
    calls.delete(id);
    return frame.error ? call?.reject(frame.error) : call?.resolve(frame.result);
  };
  const open = () =>
    new Promise<WebSocket>(resolve => {
      const socket = connect('radio');
      socket.on('message', (data: Buffer) => hear(data.toString()));
      socket.once('open', () => resolve(socket));
    });
  return {
    call: async (question: { call: string; args: unknown[] }) => {
      const socket = await (opened ??= open());
      return new Promise((resolve, reject) => {
        calls.set(++lastCall, { resolve, reject });
        socket.send(JSON.stringify({ id: lastCall, ...question }));
      });
    },
    close: async () => {
      const open = opened;
      opened = undefined;
      (await open)?.terminate();
    },
  };
};

export const createCloudLink = (cloudPort: number, tell: Tell, onPush: (frame: PushFrame) => void) => {
  const connect = (path: string) => new WebSocket(`ws://127.0.0.1:${cloudPort}/control/${path}`);
  const radio = makeRadio(connect, tell);
  let token: string | undefined;
  let pushes: WebSocket | undefined;
  /** The phone stays registered while the app is ended. */
  const readToken = () => {
    if (!token) {
      token = `phone-${randomUUID()}`;
      pushes = connect(`phone?token=${token}`);
      pushes.on('message', (data: Buffer) => onPush(JSON.parse(data.toString()) as PushFrame));
    }
    return token;
  };
  const forgetToken = () => {
    // It may not even be open yet, which counts as an error.
    pushes?.on('error', () => undefined).terminate();
    token = undefined;
  };
  const handlers: Handlers = { radio: radio.call, 'push.token': readToken, 'push.forget': forgetToken };
  return {
    handlers,
    /** The app's end ends its links to sensors. */
    closeRadio: radio.close,
    close: async () => {
      forgetToken();
      await radio.close();
    },
  };
};
