export type HapticKind = 'light' | 'rigid' | 'soft' | 'success' | 'error' | 'warning' | 'tap';

export interface Haptics {
  /** Plays one pattern and forgets it: a phone without a haptic engine does nothing. */
  playHaptic(kind: HapticKind): void;
}
