// A JavaScript engine with nothing but the language, and no more of it than phones have. The stand-ins for native code
// keep its timers and offer `__tick`, which does one piece of work.
import vm from 'node:vm';
import { type MessagePort, receiveMessageOnPort, workerData } from 'node:worker_threads';
import { languageOfPhones } from './language';

interface Given {
  facts: string;
  native: string;
  code: string;
  port: MessagePort;
  arrivals: Int32Array;
}
interface Rejections {
  onUnhandled: (id: number, reason: unknown) => void;
  onHandled?: (id: number | undefined) => void;
}
const { facts, native, code, port, arrivals } = workerData as Given;

/** Waits so long for a message; for ever when the limit is below zero. */
const receive = (limitMs: number): unknown => {
  const end = limitMs < 0 ? Infinity : performance.now() + limitMs;
  for (;;) {
    const seen = Atomics.load(arrivals, 0);
    const found = receiveMessageOnPort(port) as { message: unknown } | undefined;
    if (found) return found.message;
    const left = end - performance.now();
    if (left <= 0) return undefined;
    Atomics.wait(arrivals, 0, seen, left);
  }
};

let rejections: Rejections | undefined;
const context = vm.createContext(
  {
    __send: (line: string) => port.postMessage(line),
    __receive: receive,
    __now: () => performance.timeOrigin + performance.now(),
    TextDecoder,
    atob: (text: string) => atob(text),
    btoa: (text: string) => btoa(text),
    HermesInternal: {
      hasPromise: () => true,
      getRuntimeProperties: () => ({}),
      enablePromiseRejectionTracker: (options: Rejections) => (rejections = options),
    },
  },
  { microtaskMode: 'afterEvaluate' },
) as { __report?: (text: string) => void };

const report = (error: unknown) => {
  const text = String((error as Error | undefined)?.stack ?? error);
  try {
    context.__report!(text);
  } catch {
    console.error(text);
  }
};
/** An error ends the piece of work, not the engine. */
const carefully = (work: () => unknown) => {
  try {
    work();
  } catch (error) {
    report(error);
  }
};
const run = (text: string, filename: string): unknown => new vm.Script(text, { filename }).runInContext(context);

const known = new Map<Promise<unknown>, number>();
process.on('unhandledRejection', (reason, promise) => {
  const id = known.size + 1;
  known.set(promise, id);
  if (rejections) carefully(() => rejections?.onUnhandled(id, reason));
  else report(reason);
});
process.on('rejectionHandled', promise => carefully(() => rejections?.onHandled?.(known.get(promise))));

run(`globalThis.FACTS = ${facts};${languageOfPhones}`, 'language');
carefully(() => run(native, 'native'));
carefully(() => run(code, 'app'));

const tick = new vm.Script('__tick()');
/** In small portions, so that unhandled rejections are told in between. */
const live = () => {
  for (let count = 0; count < 10; count++) carefully(() => tick.runInContext(context));
  setImmediate(live);
};
live();
