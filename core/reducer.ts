// Builds a slice's update function from named handlers.
import type { AnyCreator } from './sagas/operation';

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
