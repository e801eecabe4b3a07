import type { Sensor } from '../sensor';

export type Request = Record<string, unknown>;

/** How a sensor answers one kind of request. */
export type Answer = {
  /** The software modules that accept the request. */
  modules: readonly number[];
  delayMs?: number | ((sensor: Sensor, request: Request) => number);
  /**
   * Returns the fields of the reply, or undefined for no reply at all. An `error_code` other than 0 becomes part of its
   * result.
   */
  reply: (sensor: Sensor, request: Request) => Request | undefined;
  /** What follows once the reply is out. */
  afterwards?: (sensor: Sensor, request: Request) => void;
};

export const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';
