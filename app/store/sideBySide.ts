// Runs watchers side by side: it ends when all have ended, and one that fails cancels the others.
import { all, call } from 'typed-redux-saga';

type Watcher = () => Generator<unknown, unknown>;

export const sideBySide = (...watchers: readonly Watcher[]) =>
  function* group() {
    yield* all(watchers.map(watcher => call(watcher)));
  };
