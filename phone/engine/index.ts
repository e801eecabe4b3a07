// Starts the phone's JavaScript engine with the stand-ins for native code and the app, and speaks with it.
import { buildSync } from 'esbuild';
import { MessageChannel, Worker } from 'node:worker_threads';
import type { Handlers, Tell } from '../world/wire';

interface Question {
  what: string;
  data: never;
  /** Missing where nobody waits for an answer. */
  id?: number;
}
interface Options {
  code: string;
  /** What native code knows from the start. */
  facts: object;
  handlers: Handlers;
  onEnd: (reason: string) => void;
}
export interface Engine {
  tell: Tell;
  end: () => Promise<unknown>;
}

const bundle = (entry: string, platform: 'node' | 'neutral') =>
  buildSync({ entryPoints: [entry], bundle: true, write: false, platform, target: 'es2022', format: 'iife' })
    .outputFiles[0]!.text;

/** With its code and whatever else native errors carry. */
const describe = (error: unknown) => ({
  message: error instanceof Error ? error.message : String(error),
  ...Object.fromEntries(Object.entries(Object(error) as object)),
});

export const startEngine = ({ code, facts, handlers, onEnd }: Options): Engine => {
  const { port1: port, port2 } = new MessageChannel();
  const arrivals = new Int32Array(new SharedArrayBuffer(4));
  const worker = new Worker(bundle('phone/engine/thread.ts', 'node'), {
    eval: true,
    workerData: {
      facts: JSON.stringify(facts),
      native: bundle('phone/native/index.ts', 'neutral'),
      code,
      port: port2,
      arrivals,
    },
    transferList: [port2],
    resourceLimits: { maxOldGenerationSizeMb: 3072 },
    execArgv: [],
  });
  /** The engine may sleep, and wakes by the count. */
  const write = (message: object) => {
    port.postMessage(JSON.stringify(message));
    Atomics.add(arrivals, 0, 1);
    Atomics.notify(arrivals, 0);
  };
  const answer = async ({ what, data, id }: Question) => {
    try {
      const handler = handlers[what];
      if (!handler) throw new Error(`Nobody answers "${what}"`);
      const value = await handler(data);
      if (id !== undefined) write({ answerTo: id, value: value ?? null });
    } catch (error) {
      if (id === undefined) throw error;
      write({ answerTo: id, error: describe(error) });
    }
  };
  port.on('message', (line: string) => void answer(JSON.parse(line) as Question));

  let isWanted = false;
  let reason = 'without a word';
  worker.on('error', (error: Error) => (reason = error.stack ?? String(error)));
  worker.on('exit', () => {
    port.close();
    if (!isWanted) onEnd(reason);
  });
  return {
    tell: (what, data) => write({ what, data }),
    end: () => {
      isWanted = true;
      return worker.terminate();
    },
  };
};
