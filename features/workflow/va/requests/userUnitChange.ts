// Keeps a new amplitude unit for the user in the cloud.
import { call, cancelled, delay, put, race, take, type SagaGenerator } from 'typed-redux-saga';
import { failureText, httpPut } from '@/core/http';
import { action } from '@/core/sagas/operation';
import { type Asked, askedByCall, prefix, tellAndFail } from './answering';

export const debounceMs = 250;

interface UnitChange {
  slug: string;
  userUnit: string;
  isDebounced?: boolean;
}

const name = `${prefix}VA_USER_UNIT_CHANGE`;

export const VAUserUnitChangeActions = {
  vaUserUnitChange: action(`${name}_PROGRESS`, (payload: UnitChange) => ({ payload })),
  vaserUnitChangeSuccess: action(`${name}_SUCCESS`),
  vaUserUnitChangeFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
};
const Actions = VAUserUnitChangeActions;

const putUnit = (slug: string, user_unit: string) => httpPut(`orgs/${slug}/users/units`, { user_unit });

function* changeUnit({ payload }: ReturnType<typeof Actions.vaUserUnitChange>): SagaGenerator<true> {
  if (payload.isDebounced) yield* delay(debounceMs);
  yield* call(putUnit, payload.slug, payload.userUnit);
  yield* put(Actions.vaserUnitChangeSuccess());
  return true;
}

const activity = 'changing user units';

const askForChange = askedByCall(changeUnit, {
  onError: tellAndFail(activity, error => Actions.vaUserUnitChangeFailure(failureText(error, activity))),
});

/** Returns undefined when a newer choice has followed, which is answered instead. */
export function* askForUnitChange(slug: string, userUnit: string): SagaGenerator<Asked<true> | undefined> {
  const request = Actions.vaUserUnitChange({ slug, userUnit, isDebounced: true });
  try {
    yield* put(request);
    const { answer } = yield* race({ answer: call(askForChange, request), newer: take(request.type) });
    return answer;
  } finally {
    // Without an outcome, charts that wait for this unit would wait for ever.
    if (yield* cancelled()) yield* put(Actions.vaUserUnitChangeFailure('Its caller was ended'));
  }
}
