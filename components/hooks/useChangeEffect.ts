/*
 * Runs an effect again only when the given comparison finds the list changed since the last run,
 * and cleans up the former run first.
 */
import { type DependencyList, type EffectCallback, useEffect, useRef } from 'react';

// An effect whose caller decides when two dependency lists count as the same.
export const useChangeEffect = (
  effect: EffectCallback,
  list: DependencyList,
  isSame: (before: DependencyList, now: DependencyList) => boolean,
): void => {
  const last = useRef<{ list: DependencyList; cleanUp: ReturnType<EffectCallback> } | null>(null);
  // Without a dependency list this runs after every drawing, and the comparison decides.
  useEffect(() => {
    if (last.current && isSame(last.current.list, list)) return;
    last.current?.cleanUp?.();
    last.current = { list, cleanUp: effect() };
  });
  useEffect(
    () => () => {
      last.current?.cleanUp?.();
      // Forgetting the list lets the effect start anew if React mounts it again.
      last.current = null;
    },
    [],
  );
};

export const hasSameItems = (before: DependencyList, now: DependencyList): boolean =>
  before.length === now.length && before.every((item, place) => Object.is(item, now[place]));
