// What the engine gives to native code, and what native code knows from the start.
import type { PhoneFacts } from '../types';
import type { Contracts } from '../world/contracts/types';

interface Engine {
  FACTS: { phone: PhoneFacts; contracts: Contracts };
  __send(line: string): void;
  /** The next message, undefined when none came in time. */
  __receive(limitMs: number): string | undefined;
  __now(): number;
}
export const engine = globalThis as unknown as Engine;
export const { phone, contracts } = engine.FACTS;

/** Gives the app a global of React Native's own. */
export const provide = (name: string, value: unknown): void => {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
};

export const idle = (): void => undefined;
