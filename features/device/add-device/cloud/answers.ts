// Tells whose answer an answer is. A set-up that was given up may leave a request behind, and the next one must not
// take the device of another sensor from it.
import { put, take } from 'typed-redux-saga';
import type { StoreAction } from '@/core/reducer';
import type { AnyCreator } from '@/core/sagas/operation';

const requests = new WeakMap<StoreAction, StoreAction>();

/** Notes which request an answer belongs to, and returns the answer. */
export const answerTo = <A extends StoreAction>(request: StoreAction, answer: A): A => {
  requests.set(answer, request);
  return answer;
};

/** Sends a request and waits for its own answer; one that belongs to no known request counts as its own. */
export function* ask<const C extends readonly AnyCreator[]>(request: StoreAction, ...answers: C) {
  yield* put(request);
  const types = answers.map(({ type }) => type);
  const isOwn = (action: StoreAction) => types.includes(action.type) && (requests.get(action) ?? request) === request;
  return (yield* take(isOwn)) as ReturnType<C[number]>;
}
