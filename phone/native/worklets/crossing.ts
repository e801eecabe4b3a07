// Worklets run on a second engine beside the views. Here both share one: what crosses over is wrapped as on a phone,
// and the code of worklets is compiled again among the globals of the second.
import { compile } from './second';

type Made = (...args: unknown[]) => unknown;
interface Wrapped {
  kind: string;
  value: never;
  made?: unknown;
}
interface Worklet {
  __workletHash: number;
  __initData?: { code: string };
  __closure?: unknown;
}
const wrapped = new WeakMap<object, Wrapped>();
export const wrap = (kind: string, value?: unknown): object => {
  const handle = {};
  wrapped.set(handle, { kind, value: value as never });
  return handle;
};
export const wrapAs =
  (kind: string) =>
  (value?: unknown): object =>
    wrap(kind, value);

/** Functions of the app come back as themselves; on the second engine they can only be sent back. */
let isOnSecond = false;
export const runAs = <T>(second: boolean, work: () => T): T => {
  const before = isOnSecond;
  isOnSecond = second;
  try {
    return work();
  } finally {
    isOnSecond = before;
  }
};
type Remote = Made & { __remoteFunction?: Made };
export const ownFunction = (value: Remote): Made => (isOnSecond ? value : (value.__remoteFunction ?? value));

const makeRemote = (value: Made): Remote => {
  const remote: Remote = () => {
    throw new Error(
      `[Worklets] Tried to synchronously call a non-worklet function \`${value.name}\` on the UI thread.`,
    );
  };
  remote.__remoteFunction = value;
  return remote;
};
/** Compiled with its first call: most are never called. */
const makeWorklet = (value: Worklet) => {
  const names = Object.keys(value).filter(name => name !== '__closure') as (keyof Worklet)[];
  const own = Object.fromEntries(names.map(name => [name, unwrap(value[name])])) as unknown as Worklet;
  let real: Made | undefined;
  const worklet: Made = (...args) => {
    if (!real) {
      own.__closure = unwrap(value.__closure);
      real = compile(own.__workletHash, own.__initData?.code ?? '').bind(own);
      Object.assign(own, { _recur: real });
    }
    return real(...args);
  };
  return Object.assign(worklet, { __workletHash: own.__workletHash });
};

const isPlainObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
/** It may hold itself, so it is there before its fields are. */
const unwrapFields = (value: object, held: Wrapped) => {
  const made: Record<string, unknown> = {};
  held.made = made;
  for (const [name, field] of Object.entries(value)) made[name] = unwrap(field);
  return made;
};
const unwrapPlain = (value: unknown, held: Wrapped) => {
  if (Array.isArray(value)) return value.map(unwrap);
  return isPlainObject(value) && !wrapped.has(value) ? unwrapFields(value, held) : value;
};
const runInitializer = ({ __init }: { __init: unknown }) => {
  const made = unwrap(__init);
  return typeof made === 'function' ? (made as Made)() : made;
};
interface Shareable {
  initial: unknown;
  decorator: unknown;
}
const makeShareable = ({ initial, decorator }: Shareable) => {
  const { __shareableHostUnpacker: unpack } = globalThis as unknown as { __shareableHostUnpacker: Made };
  return unpack(unwrap(initial), unwrap(decorator));
};

const unwrappers: Record<string, (value: never, held: Wrapped) => unknown> = {
  plain: unwrapPlain,
  array: (value: unknown[]) => value.map(unwrap),
  object: unwrapFields,
  shareable: makeShareable,
  initializer: runInitializer,
  function: makeRemote,
  worklet: makeWorklet,
};
export function unwrap(handle: unknown): unknown {
  if (typeof handle === 'function') return ownFunction(handle as Remote);
  const held = typeof handle === 'object' && handle !== null ? wrapped.get(handle) : undefined;
  if (!held) return handle;
  if (!('made' in held)) held.made = unwrappers[held.kind]!(held.value, held);
  return held.made;
}
