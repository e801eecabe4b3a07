import { useCallback, useLayoutEffect, useReducer } from 'preact/hooks';
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import type { PageLink, ViewEvent } from './viewLink';

/** A view's state is what its rules make of everything that the app wrote, in order, and of what the user does here. */
export const useEvents = <State extends object, View extends BridgeFeature>(
  link: PageLink<View>,
  reduce: (state: State, event: ViewEvent<View>) => State,
  initial: State,
): [State, (change: Partial<State>) => void] => {
  const [state, apply] = useReducer(
    (before: State, step: ViewEvent<View>[] | Partial<State>) =>
      Array.isArray(step) ? step.reduce(reduce, before) : { ...before, ...step },
    initial,
  );
  // A layout effect, so that the first drawing already has the data. With a normal effect the chart would appear two
  // frames later.
  useLayoutEffect(() => link.listen(apply), [link]);
  const change = useCallback((part: Partial<State>) => apply(part), []);
  return [state, change];
};
