import { put } from 'typed-redux-saga';
import type { ActionOf } from '@/core/sagas/operation';
import { ReadWriteWrapperActions, type SensorRequest } from './actions';

type Outcome = ActionOf<
  | typeof ReadWriteWrapperActions.readWrapperData
  | typeof ReadWriteWrapperActions.readWrapperError
  | typeof ReadWriteWrapperActions.writeWrapperError
>;

/** Tells the store how a request ended, and also the workflow that waits for the answer, if there is one. */
export function* tell({ _asker }: SensorRequest, outcome: Outcome) {
  yield* put(outcome);
  if (!_asker) return;
  const isUnsent = outcome.type === ReadWriteWrapperActions.writeWrapperError.type;
  yield* put(_asker, isUnsent ? { error: outcome.error, isUnsent } : outcome);
}
