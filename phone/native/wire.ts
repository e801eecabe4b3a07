// The wire to the world outside of the engine.
import { engine } from './engine';

interface Message {
  what: string;
  data: never;
  answerTo?: number;
  value?: unknown;
  error?: { message: string };
}
type Asker = { resolve: (value: never) => void; reject: (error: Error) => void };

const inbox: Message[] = [];
const listeners: Record<string, (data: never) => void> = {};
const waiting = new Map<number, Asker>();
let lastId = 0;
export const nextId = (): number => ++lastId;

/** Hears what the world tells. */
export const on = <T>(what: string, listener: (data: T) => void): void => {
  listeners[what] = listener;
};
export const tell = (what: string, data?: unknown): void => engine.__send(JSON.stringify({ what, data }));

const errorOf = ({ message, ...more }: { message: string }) => Object.assign(new Error(message), more);

/** Holds the app until the world has answered, as native code does that is called directly. */
export const ask = <T>(what: string, data?: unknown): T => {
  const id = nextId();
  engine.__send(JSON.stringify({ what, data, id }));
  for (;;) {
    const message = JSON.parse(engine.__receive(-1)!) as Message;
    if (message.answerTo !== id) inbox.push(message);
    else if (message.error) throw errorOf(message.error);
    else return message.value as T;
  }
};

/** The same without holding the app. */
export const request = <T>(what: string, data?: unknown): Promise<T> =>
  new Promise((resolve, reject) => {
    const id = nextId();
    waiting.set(id, { resolve, reject });
    engine.__send(JSON.stringify({ what, data, id }));
  });

const receive = ({ what, data, answerTo, value, error }: Message) => {
  if (answerTo === undefined) return listeners[what]?.(data);
  const asker = waiting.get(answerTo);
  waiting.delete(answerTo);
  return error ? asker?.reject(errorOf(error)) : asker?.resolve(value as never);
};

/** Takes one message within this time; false when none came. */
export const hear = (limitMs: number): boolean => {
  const line = inbox.length > 0 ? undefined : engine.__receive(limitMs);
  const message = inbox.shift() ?? (line === undefined ? undefined : (JSON.parse(line) as Message));
  if (message) receive(message);
  return message !== undefined;
};

export const plain = (value: unknown): string => {
  if (typeof value === 'string') return value;
  const { stack } = (value ?? {}) as { stack?: string };
  if (stack) return stack;
  try {
    return JSON.stringify(value) ?? String(value);
  } catch {
    return String(value);
  }
};
export const log = (...parts: unknown[]): void => tell('log', parts.map(plain).join(' '));
/** What a phone would refuse, crash on, or never tell anybody. */
export const complain = (...parts: unknown[]): void => tell('fault', parts.map(plain).join(' '));
/** What phones end the app for. */
export const crash = (...parts: unknown[]): void => tell('crash', parts.map(plain).join(' '));
