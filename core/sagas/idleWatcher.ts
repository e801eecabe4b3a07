// The watcher of a feature that has no workflow yet: it starts nothing and runs until cancelled.
import { call } from 'typed-redux-saga';

export function* idleWatcher() {
  yield* call(() => new Promise<never>(() => undefined));
}
