import type { Cloud } from '@/e2e/harness/cloud';
import type { PhoneBundle } from '@/scripts/lib/phoneBundles';
import type { Device } from '../device';

export interface Hands {
  device: Device;
  cloud: Cloud;
  bundle: PhoneBundle;
}

export interface Command {
  args: string;
  does: string;
  /** Answers with what is to be shown. */
  run: (...words: string[]) => unknown;
}
export type Commands = Record<string, Command>;
