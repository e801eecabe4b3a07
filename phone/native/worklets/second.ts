// The globals of the second engine. What it must not take from the first is undefined there.
import { engine } from '../engine';

type Job = () => void;
export type Second = Record<string, unknown> & {
  __callMicrotasks?: () => void;
  __runTimeoutCallback?: (id: number) => void;
};
export const second = Object.create(globalThis) as Second;
Object.assign(second, {
  global: second,
  globalThis: second,
  __RUNTIME_KIND: 2,
  _WORKLET: true,
  _LABEL: 'UI',
  __RUNTIME_NAME: 'UI',
  _IS_FABRIC: true,
  __DEV__: false,
  performance: { now: engine.__now },
  _microtaskQueueFinalizers: [],
});
for (const name of [
  'console',
  'window',
  'queueMicrotask',
  '__workletsModuleProxy',
  'setTimeout',
  'setInterval',
  'setImmediate',
  'clearTimeout',
  'clearInterval',
  'clearImmediate',
])
  Object.defineProperty(second, name, { value: undefined, writable: true, enumerable: true, configurable: true });

/** Since Expo 58, worklets keep their microtasks there. */
const jobs: Job[] = [];
export const drainJobs = (): void => {
  for (let job = jobs.shift(); job; job = jobs.shift()) job();
};
const { HermesInternal } = globalThis as unknown as { HermesInternal: object };
const enqueueJob = (job: Job) => void jobs.push(job);
Object.defineProperty(second, 'HermesInternal', {
  value: Object.assign(Object.create(HermesInternal) as object, { enqueueJob }),
  enumerable: true,
});
second.__drainMicrotasks = drainJobs;

type Compiled = (this: unknown, ...args: unknown[]) => unknown;
const compiled: Record<number, Compiled> = {};
/** The names of its globals become the parameters of a function around the worklet. */
export const compile = (hash: number, code: string): Compiled => {
  const names = Object.keys(second).filter(name => /^[A-Za-z_$][\w$]*$/.test(name));
  const make = () =>
    // oxlint-disable-next-line no-eval -- phones keep this code as text, too
    (0, eval)(`(function(${names.join(',')}){return (${code}\n)})`) as (...values: unknown[]) => Compiled;
  return (compiled[hash] ??= make().apply(
    second,
    names.map(name => second[name]),
  ));
};
