// The worklets' library: its module, and what its code finds on the second engine.
import { startTimer, frameMs } from '../clock';
import { soon } from '../tasks';
import { engine, idle, provide } from '../engine';
import { modules } from '../modules';
import { crash, log } from '../wire';
import { ownFunction, unwrap, wrap, wrapAs } from './crossing';
import { backOnFirst, onSecond, onSecondSoon, runWrapped } from './running';
import { second } from './second';

type Callback = (...args: unknown[]) => unknown;
type Constructor = new (...args: unknown[]) => unknown;

const plainKinds = [
  '',
  'String',
  'Number',
  'Boolean',
  'BigInt',
  'HostObject',
  'Synchronizable',
  'Import',
  'ArrayBuffer',
];
const serializers: Record<string, (...args: never[]) => object> = {
  ...Object.fromEntries(plainKinds.map(kind => [kind, wrapAs('plain')])),
  Undefined: () => wrap('plain'),
  Null: () => wrap('plain', null),
  Array: wrapAs('array'),
  Object: wrapAs('object'),
  TurboModuleLike: wrapAs('object'),
  Initializer: wrapAs('initializer'),
  Worklet: wrapAs('worklet'),
  Function: wrapAs('function'),
  NonWorkletFunction: wrapAs('function'),
  Error: (name: string, message: string, stack: string) =>
    wrap('plain', Object.assign(new Error(message), { name, stack })),
  RegExp: (pattern: string, flags: string) => wrap('plain', new RegExp(pattern, flags)),
  ArrayBufferView: (type: string, ...place: unknown[]) =>
    wrap('plain', new (globalThis as unknown as Record<string, Constructor>)[type]!(...place)),
  LEGACY: (value: unknown) => wrap(value && typeof value === 'object' ? 'object' : 'plain', value),
};

const onFrame = (callback: Callback) => startTimer(() => onSecond(() => callback(engine.__now())), frameMs);
Object.assign(second, {
  ...Object.fromEntries(Object.entries(serializers).map(([kind, own]) => [`_createSerializable${kind}`, own])),
  // What is a function there already stays one.
  _createSerializableFunction: wrapAs('plain'),
  _log: (text: unknown) => log(text),
  _toString: String,
  _beginSection: idle,
  _endSection: idle,
  _scheduleRemoteFunctionOnJS: backOnFirst,
  _scheduleHostFunctionOnJS: backOnFirst,
  _scheduleOnRuntime: idle,
  _scheduleTimeoutCallback: (ms: number, id: number) =>
    void startTimer(() => onSecond(() => second.__runTimeoutCallback?.(id)), ms),
  requestAnimationFrame: onFrame,
  __nativeRequestAnimationFrame: onFrame,
});

interface Shared {
  value: unknown;
}
const unwrapped = (handle: unknown) => onSecond(() => unwrap(handle)) as unknown[];
const proxy = {
  ...Object.fromEntries(Object.entries(serializers).map(([kind, own]) => [`createSerializable${kind}`, own])),
  createSerializableMap: (keys: unknown[], values: unknown[]) =>
    wrap('plain', new Map(keys.map((key, at) => [unwrap(key), unwrap(values[at])]))),
  createSerializableSet: (values: unknown[]) => wrap('plain', new Set(values.map(unwrap))),
  createCustomSerializable: wrapAs('plain'),
  registerCustomSerializable: idle,
  createShareable: (_runtime: unknown, initial: unknown, isNow: boolean, decorator: unknown) => {
    const shareable = wrap('shareable', { initial, decorator });
    if (isNow) unwrap(shareable);
    return shareable;
  },
  /** Several functions, each with its arguments. */
  scheduleOnUI: (handles: unknown, args: unknown) =>
    soon(() =>
      (unwrapped(handles) as Callback[]).forEach((work, at) =>
        onSecond(() => work(...(unwrapped(args)[at] as unknown[]))),
      ),
    ),
  scheduleOnRN: ({ __remoteFunction: own }: { __remoteFunction?: Callback }, args: unknown) => {
    if (!own) throw new Error('[Worklets] Locally defined function passed to scheduleOnRN');
    backOnFirst(own, args);
  },
  handlePromise: (settle: Callback, value: unknown) => soon(() => ownFunction(settle)(unwrap(value))),
  runOnUISync: (handle: unknown) => unwrap(onSecond(() => runWrapped(handle))),
  createWorkletRuntime: () => ({}),
  scheduleOnRuntime: idle,
  scheduleOnRuntimeWithId: (_id: number, handle: unknown) => onSecondSoon(handle),
  runOnRuntimeSync: idle,
  runOnRuntimeSyncWithId: (_id: number, handle: unknown) => unwrap(runWrapped(handle)),
  reportFatalErrorOnJS: (message: unknown) => crash(message),
  createSynchronizable: (value: unknown): Shared => ({ value }),
  synchronizableGetDirty: ({ value }: Shared) => unwrap(value),
  synchronizableGetBlocking: ({ value }: Shared) => unwrap(value),
  synchronizableSetBlocking: (held: Shared, value: unknown) => void (held.value = value),
  synchronizableSetDirty: (held: Shared, value: unknown) => void (held.value = value),
  synchronizableLock: idle,
  synchronizableUnlock: idle,
  loadUnpackersWithCode: idle,
  isRuntimeAlive: () => true,
  getCurrentThreadId: () => '1',
  getStaticFeatureFlag: () => false,
  setDynamicFeatureFlag: idle,
  getUIRuntimeHolder: () => ({}),
  getUISchedulerHolder: () => ({}),
};
modules.WorkletsModule = {
  installTurboModule: () => {
    provide('__workletsModuleProxy', proxy);
    return true;
  },
  start: () => void (second.__workletsModuleProxy = proxy),
};
