// A cloud of its own for one test file, with callers that are signed in already.
import { WebSocket } from 'ws';
import { uuidFor } from '../core/ids';
import { startCloud, type Cloud } from '../core/server';
import type { WorldSize } from '../core/world';
import type { Message } from '../core/channels';
import { routes, sockets } from '../features';
import { identify } from '../identify';
import { startSampleWorld } from '../sampleWorld';
import { signToken } from '../identity/tokens';

type AnyRecord = { id: unknown; fq_dg_path: string; [field: string]: unknown };

/** Services answer with a list under "results", a message, or fields of their own. */
export type Answer = { status: number; body: { results: AnyRecord[]; message: string; [field: string]: unknown } };

export const tokenFor = (email: string, validSeconds = 3600) =>
  signToken('id', validSeconds, { sub: uuidFor(email), email });

export async function startTestCloud(size: WorldSize = 'small') {
  const cloud: Cloud = await startCloud({ port: 0, routes, sockets, identify, latencyMs: [0, 0] });
  startSampleWorld(size);
  const base = `http://127.0.0.1:${cloud.port}/`;

  const call = async (token: string | undefined, method: string, path: string, body?: unknown): Promise<Answer> => {
    const headers: Record<string, string> = {
      'Content-Type': 'application/json',
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
    };
    const answer = await fetch(base + path, {
      method,
      headers,
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const content = await answer.text();
    return { status: answer.status, body: JSON.parse(content || '{}') as Answer['body'] };
  };

  return {
    ...cloud,
    base,
    anybody: (method: string, path: string, body?: unknown) => call(undefined, method, path, body),
    as: (email: string) => (method: string, path: string, body?: unknown) => call(tokenFor(email), method, path, body),
    withToken: call,
    /** Opens a websocket and notes what it is told. */
    listen: async (kind: 'device' | 'organisation', slug: string, email: string) => {
      const socket = new WebSocket(
        `ws://127.0.0.1:${cloud.port}/ws/${kind}?slug=${slug}&Authorization=Bearer%20${tokenFor(email)}`,
      );
      const messages: Message[] = [];
      socket.on('message', (data: Buffer) => messages.push(JSON.parse(data.toString()) as Message));
      await new Promise((resolve, reject) => {
        socket.on('open', resolve);
        socket.on('error', reject);
      });
      /** Everything sent so far: frames come in order, so the answer to a ping is behind them. */
      const heard = async () => {
        const answered = new Promise(resolve => socket.once('pong', resolve));
        socket.ping();
        await answered;
        return messages;
      };
      return { socket, heard };
    },
  };
}
