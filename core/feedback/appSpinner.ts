// Whether the app-wide spinner turns. Those of the screens below keep out of sight meanwhile: one is enough.
import { useSyncExternalStore } from 'react';

let isTurning = false;
const listeners = new Set<() => void>();

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const tellAppSpinner = (next: boolean): void => {
  isTurning = next;
  listeners.forEach(listener => listener());
};

export const useIsAppSpinnerTurning = (): boolean => useSyncExternalStore(listen, () => isTurning);
