// Expo's native modules and the objects that they share with the app.
import type { ClassContract, FunctionContract } from '../world/contracts/types';
import { contracts } from './engine';
import type { Behaviour } from './modules';
import { checkExpoCall } from './strictness';
import { request } from './wire';

type Listener = (...args: unknown[]) => void;
type Method = (this: unknown, ...args: unknown[]) => unknown;

export class EventEmitter {
  #listeners = new Map<string, Set<Listener>>();
  addListener(name: string, listener: Listener) {
    // Listeners of one name form a set, so the same function added twice is told once, and the
    // first `remove` takes it away for both.
    const own = this.#listeners.get(name) ?? new Set();
    this.#listeners.set(name, own.add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.#listeners.get(name)?.delete(listener);
  }
  removeAllListeners(name: string) {
    this.#listeners.delete(name);
  }
  emit(name: string, ...args: unknown[]) {
    // Listeners may go, or come, while they are told.
    Array.from(this.#listeners.get(name) ?? []).forEach(listener => listener.apply(this, args));
  }
  listenerCount(name: string) {
    return this.#listeners.get(name)?.size ?? 0;
  }
}
export class SharedObject extends EventEmitter {
  release(): void {}
}
export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {
  [name: string]: unknown;
}

/** By module; what isn't told here answers with nothing. */
export const expoModules: Record<string, Behaviour> = {};

/** Asynchronous functions reject and never throw, and answer only when the app has done what it is at. */
const later = async (work: () => unknown) => {
  // The work starts at once, before any waiting. Since this runs inside an async function,
  // whatever it throws becomes a rejection.
  const answer = work();
  // A plain answer is held back for one round trip to the other side. A promise brings its own
  // wait and needs no second one.
  if (!(answer instanceof Promise)) await request('breath');
  // A missing answer reaches the app as null, not as undefined.
  return (await answer) ?? null;
};

/**
 * For a module's functions `self` is the behaviour they come from, so they see their own fields as
 * `this`. Class methods are wrapped without it and keep the instance they were called on.
 */
const strictly = (title: string, { params, isAsync }: FunctionContract, own?: Method, self?: object): Method =>
  function (...args) {
    // The check sits inside the work, so a wrong argument rejects where the function is
    // asynchronous and throws where it isn't. Without an own method the answer is undefined.
    const work = () => {
      if (params) checkExpoCall(title, params, args);
      return own?.apply(self ?? this, args);
    };
    return isAsync ? later(work) : work();
  };

type Class = Record<string, unknown> & { prototype: Record<string, unknown> };
/** Classes keep their own code and check what they are given. */
const strictClass = (title: string, own: Class, { functions }: ClassContract) => {
  for (const [name, contract] of Object.entries(functions)) {
    const place = contract.isStatic ? own : own.prototype;
    // The class is changed in place. What the contract lists but the class lacks stays absent
    // instead of becoming an empty function.
    if (typeof place[name] === 'function') place[name] = strictly(`${title}.${name}`, contract, place[name] as Method);
  }
  return own;
};
const makeModule = (name: string) => {
  const own = expoModules[name] ?? {};
  const { functions, constants, classes } = contracts.expo[name]!;
  const module = new NativeModule();
  // Constants start as null and must come first: the last loop puts the behaviour's own values
  // over them.
  for (const constant of constants) module[constant] = null;
  for (const [method, contract] of Object.entries(functions))
    module[method] = strictly(`${name}.${method}`, contract, own[method] as Method | undefined, own);
  for (const [key, value] of Object.entries(own))
    if (!functions[key])
      module[key] = classes[key] ? strictClass(`${name}.${key}`, value as Class, classes[key]) : value;
  return module;
};
/**
 * Modules are made on first use and kept, so listeners stay on one object and classes aren't
 * wrapped twice. A behaviour has to be in `expoModules` before its module is first asked for.
 */
const made: Record<string, NativeModule> = {};
export const expoModuleOf = (name: string): NativeModule | undefined =>
  contracts.expo[name] ? (made[name] ??= makeModule(name)) : undefined;
