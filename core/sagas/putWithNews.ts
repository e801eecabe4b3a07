// A list may take seconds to arrive, and is then older than what was told meanwhile: that is laid over it again.
import { buffers } from 'redux-saga';
import { actionChannel, call, flush, put } from 'typed-redux-saga';
import type { StoreAction } from '../reducer';
import type { ActionOf, AnyCreator } from './operation';
import { whileWanted } from './whileWanted';

/** Asks, and puts the answer and then the changes that came before it. `join` may make fewer of them. */
export function* putWithNews<C extends AnyCreator>(
  news: readonly C[],
  ask: () => Promise<StoreAction>,
  join: (changes: ActionOf<C>[]) => StoreAction[] = changes => changes as StoreAction[],
) {
  const told = yield* actionChannel<ActionOf<C> & StoreAction>(
    news.map(({ type }) => type),
    buffers.expanding(),
  );
  try {
    yield* put(yield* call(whileWanted<StoreAction>, ask));
    for (const change of join(yield* flush(told))) yield* put(change);
  } finally {
    told.close();
  }
}
