// The app's requests while they are under way: when each is sent, and how the app ends one.
import type { Handlers } from '../wire';
import type { NativeBody } from './exchange';
import type { NativeRequest, Send } from './requests';

/** Android sends a host so many requests at once and lets the others wait, for as long as it takes. */
const atOnce = { android: 5, ios: Infinity };

const makeLines = (limit: number) => {
  const lines = new Map<string, { busy: number; waiting: (() => void)[] }>();
  return async <T>(host: string, work: () => Promise<T>): Promise<T> => {
    const line = lines.get(host) ?? { busy: 0, waiting: [] };
    lines.set(host, line);
    if (line.busy < limit) line.busy++;
    else await new Promise<void>(resolve => line.waiting.push(resolve));
    return work().finally(() => {
      const next = line.waiting.shift();
      if (next) next();
      else line.busy--;
    });
  };
};

interface Call {
  ending: AbortController;
  body?: Promise<NativeBody>;
}
export interface Sent extends NativeRequest {
  /** Given by the one who asks. */
  id: number;
  /** React Native's requests and those of `fetch` don't wait for each other. */
  client: 'fetch' | 'older';
}

/** The app may ask for a body that it has given up meanwhile. */
const givenUp: NativeBody = { base64: '', isBroken: true };

export const createCalls = (isAndroid: boolean, send: Send) => {
  const calls = new Map<number, Call>();
  const inLine = makeLines(isAndroid ? atOnce.android : atOnce.ios);
  const start = async ({ id, client, ...request }: Sent) => {
    const call: Call = { ending: new AbortController() };
    calls.set(id, call);
    try {
      const line = `${client} ${new URL(request.url).hostname}`;
      const { signal } = call.ending;
      const { head, body } = await inLine(line, async () => {
        // The app may have given it up while it waited.
        signal.throwIfAborted();
        return send(request, signal);
      });
      call.body = body;
      return head;
    } catch (error) {
      calls.delete(id);
      throw error;
    }
  };
  const handlers: Handlers = {
    'call.start': start,
    'call.body': (id: number) => calls.get(id)?.body?.finally(() => calls.delete(id)) ?? givenUp,
    'call.end': (id: number) => {
      const call = calls.get(id);
      call?.ending.abort();
      // Its headers had come, and nobody may ask for the rest. Without them, it ends where it was started.
      if (call?.body) calls.delete(id);
    },
  };
  const endAll = () => {
    for (const { ending } of calls.values()) ending.abort();
    calls.clear();
  };
  return { handlers, start, endAll, pending: () => calls.size };
};
