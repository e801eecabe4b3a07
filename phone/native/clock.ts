// Timers, and the engine's life: one piece of work at a time.
import { engine, provide } from './engine';
import { runTask } from './tasks';
import { hear, nextId } from './wire';

interface Timer {
  at: number;
  callback: (...args: unknown[]) => void;
  args: unknown[];
  /** Missing for those that ring once. */
  every?: number;
}
const timers = new Map<number, Timer>();

export const startTimer = (callback: Timer['callback'], ms?: unknown, args: unknown[] = [], isRepeated = false) => {
  const delay = Math.max(isRepeated ? 1 : 0, Number(ms) || 0);
  const id = nextId();
  timers.set(id, { at: engine.__now() + delay, callback, args, ...(isRepeated && { every: delay }) });
  return id;
};
export const stopTimer = (id: number | undefined): void => {
  if (id !== undefined) timers.delete(id);
};
export const frameMs = 16;

provide('setTimeout', (callback: Timer['callback'], ms?: number, ...args: unknown[]) => startTimer(callback, ms, args));
provide('setInterval', (callback: Timer['callback'], ms?: number, ...args: unknown[]) =>
  startTimer(callback, ms, args, true),
);
provide('requestAnimationFrame', (callback: (now: number) => void) =>
  startTimer(() => callback(engine.__now()), frameMs),
);
for (const name of ['clearTimeout', 'clearInterval', 'cancelAnimationFrame']) provide(name, stopTimer);

const nextTimer = () => {
  let next: [number, Timer] | undefined;
  for (const entry of timers) if (!next || entry[1].at < next[1].at) next = entry;
  return next;
};
const ring = ([id, timer]: [number, Timer]) => {
  if (timer.every === undefined) timers.delete(id);
  else timer.at = engine.__now() + timer.every;
  timer.callback(...timer.args);
};
const longestSleepMs = 1000;

provide('__tick', () => {
  if (runTask()) return;
  const next = nextTimer();
  const leftMs = next ? Math.max(0, Math.ceil(next[1].at - engine.__now())) : longestSleepMs;
  if (!hear(leftMs) && next && next[1].at <= engine.__now() + 0.5) ring(next);
});
