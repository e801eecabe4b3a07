// React Native's registry of native modules.
import type { MethodContract } from '../world/contracts/types';
import { contracts } from './engine';
import { checkCall } from './strictness';
import { tell } from './wire';

export type Behaviour = Record<string, unknown>;
type Method = (...args: unknown[]) => unknown;

/** By module; what isn't told here answers with empty values of the right kind. null: not on this system. */
export const modules: Record<string, Behaviour | null> = {};
/**
 * null is a statement that the module is absent; a name left out of `modules` is merely unknown
 * and gets a line in the console when asked for.
 */
export const notHere = (...names: string[]): void => names.forEach(name => (modules[name] = null));

const strictMethod = (name: string, method: string, { params, isPromise, value }: MethodContract, own?: Behaviour) => {
  // The behaviour's function is picked when the module is made and called without `this`, so
  // behaviours must not rely on `this`, and replacing one later has no effect.
  const work = own?.[method] as Method | undefined;
  return (...args: unknown[]) => {
    // React Native checks its own C++ modules itself.
    if (!name.endsWith('Cxx')) checkCall(`${name}.${method}`, params, args);
    if (work) return work(...args);
    return isPromise ? Promise.resolve(value) : value;
  };
};
const makeModule = (name: string, own?: Behaviour): Behaviour => {
  const { methods, events } = contracts.modules[name] ?? { methods: {}, events: [] };
  // A copy, so that wrapping leaves the registered behaviour untouched. Its methods that the
  // contract doesn't list stay in the module unchecked.
  const module = { ...own };
  for (const [method, contract] of Object.entries(methods)) module[method] = strictMethod(name, method, contract, own);
  for (const event of events) module[event] = () => ({ remove: () => undefined });
  if (methods.getConstants) {
    // Constants are worked out once, when the module is made, and each call then gives the same
    // object.
    const constants = (own?.getConstants as Method | undefined)?.() ?? methods.getConstants.value;
    module.getConstants = () => constants;
  }
  return module;
};

const made: Record<string, Behaviour | null> = {};
export const moduleOf = (name: string): Behaviour | null | undefined => {
  // Asked with `in` because null is remembered too; that way an unknown name is reported only
  // once.
  if (name in made) return made[name];
  const own = modules[name];
  // A behaviour alone or a contract alone is enough. null makes the module absent even where a
  // contract exists.
  const isKnown = own !== null && Boolean(own ?? contracts.modules[name]);
  if (!isKnown && own === undefined) tell('console', { text: `No native module ${name}`, level: 0 });
  return (made[name] = isKnown ? makeModule(name, own) : null);
};
