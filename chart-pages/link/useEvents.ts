import { useCallback, useEffect, useReducer } from 'preact/hooks';
import type { LinkEvent, PageLink } from './pageEnd';

export type Reduce<State> = (state: State, event: LinkEvent) => State;

/** A view's state is what its rules make of everything that the app wrote, in order, and of what the user does here. */
export const useEvents = <State extends object>(
  link: PageLink,
  reduce: Reduce<State>,
  initial: State,
): [State, (change: Partial<State>) => void] => {
  const [state, apply] = useReducer(
    (before: State, step: LinkEvent[] | Partial<State>) =>
      Array.isArray(step) ? step.reduce(reduce, before) : { ...before, ...step },
    initial,
  );
  useEffect(() => link.listen(apply), [link]);
  const change = useCallback((part: Partial<State>) => apply(part), []);
  return [state, change];
};
