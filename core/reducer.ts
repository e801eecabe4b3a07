// Builds a slice's update function from named handlers.
import type { AnyCreator, Creator } from './sagas/operation';
import { organisationLeft } from './sagas/resetTypes';

export interface StoreAction {
  type: string;
}

/**
 * Marks a request that reads again what is already on screen. Workflows run it as usual, but reducers never see it, so
 * the screen shows no waiting.
 */
export const reloading = <A extends StoreAction>(request: A): A => ({ ...request, isReload: true });

export const isReload = (action: unknown): boolean => (action as { isReload?: boolean } | undefined)?.isReload === true;

/** How far an operation has come, as most slices keep it. */
export type FetchStatus = 'INIT' | 'PROGRESS' | 'SUCCESS' | 'ERROR';

type Handler<S> = (state: S, action: never) => S;
type On<S> = <C extends AnyCreator>(
  creators: C | readonly C[],
  handler: (state: S, action: ReturnType<C>) => S,
) => void;

/** An action without a handler returns the same state object, so that readers see no change. */
export const reducerOf = <S>(initial: S, declare: (on: On<S>) => void) => {
  const handlers = new Map<string, Handler<S>>();
  declare((creators, handler) => {
    for (const creator of [creators].flat()) handlers.set(creator.type, handler);
  });
  return (state: S = initial, action: StoreAction): S => handlers.get(action.type)?.(state, action as never) ?? state;
};

const steps = ['INIT', 'PROGRESS', 'SUCCESS', 'ERROR'] as const;

interface Asked<Done extends StoreAction> {
  asks: AnyCreator;
  answers?: Creator<never, Done>;
  fails?: Creator<never>;
  forgets?: Creator<never>;
  /** The answer is the user's own, whichever organisation he works in. */
  isOfUser?: boolean;
}

const given = (creator?: Creator<never>) => (creator ? [creator as AnyCreator] : []);

/** Where `start` numbers its status, the slice does so, too. */
type Sliced<S> = S extends { status: number } ? S : S & { status: FetchStatus };

/** The slice of a question: how far it has come, and what `keep` takes of the answer. `more` adds or replaces handlers. */
export const answerSlice =
  <Done extends StoreAction>({ asks, answers, fails, forgets, isOfUser }: Asked<Done>) =>
  <S extends object>(start: S, keep?: (answer: Done) => Partial<S>, more?: (on: On<Sliced<S>>) => void) => {
    const at = (step: 0 | 1 | 2 | 3, state: object) =>
      ({ ...state, status: 'status' in start ? step : steps[step] }) as Sliced<S>;
    const initial = at(0, start);
    return reducerOf(initial, on => {
      on(asks, state => at(1, state));
      on(given(answers), (state, answer) => at(2, { ...state, ...keep?.(answer as Done) }));
      // What was only read again stays on screen.
      on(given(fails), state => (state.status === at(2, {}).status ? state : at(3, state)));
      on([...(isOfUser ? [] : [organisationLeft]), ...given(forgets)], () => initial);
      more?.(on);
    });
  };
