// How the drawer stands, kept outside the store: a change redraws only who reads the changed field.
import { useRef, useSyncExternalStore } from 'react';

interface DrawerState {
  /** Tablets: the drawer beside the screens is unfolded. */
  isDrawerOpen: boolean;
  setIsDrawerOpen: (isDrawerOpen: boolean) => void;
  /** The focused screen needs the whole width. */
  isDrawerHidden: boolean;
  setIsDrawerHidden: (isDrawerHidden: boolean) => void;
}

const listeners = new Set<() => void>();

const set = (change: Partial<DrawerState>): void => {
  state = { ...state, ...change };
  listeners.forEach(listener => listener());
};

let state: DrawerState = {
  isDrawerOpen: true,
  setIsDrawerOpen: isDrawerOpen => set({ isDrawerOpen }),
  isDrawerHidden: false,
  setIsDrawerHidden: isDrawerHidden => set({ isDrawerHidden }),
};

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const isSame = (before: object, after: object): boolean =>
  Object.entries(after).every(([name, value]) => (before as Record<string, unknown>)[name] === value);

export const useDrawerState = <Picked extends object>(pick: (state: DrawerState) => Picked): Picked => {
  const last = useRef<Picked>(undefined);
  return useSyncExternalStore(listen, () => {
    const next = pick(state);
    last.current = last.current && isSame(last.current, next) ? last.current : next;
    return last.current;
  });
};

export const useIsDrawerShown = (): boolean =>
  useSyncExternalStore(listen, () => state.isDrawerOpen && !state.isDrawerHidden);
