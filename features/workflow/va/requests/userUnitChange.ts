// Keeps a new amplitude unit for the user in the cloud.
import { call, cancelled, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { failureText } from '@/core/utils/serverMessage';
import { httpPut } from '@/core/api/verbs';
import { waitms } from '@/core/api/waitms';
import { change, type Outcome } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import type { StoreAction } from '@/core/reducer';
import { requestPrefix } from '../constants';

export const debounceMs = 250;

interface UnitChange {
  slug: string;
  userUnit: string;
  isDebounced?: boolean;
}

const name = `${requestPrefix}VA_USER_UNIT_CHANGE`;

export const VAUserUnitChangeActions = {
  vaUserUnitChange: action(`${name}_PROGRESS`, (payload: UnitChange) => ({ payload })),
  vaserUnitChangeSuccess: action(`${name}_SUCCESS`),
  vaUserUnitChangeFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
};
const Actions = VAUserUnitChangeActions;

let newest: unknown;
let sent: Promise<unknown> = Promise.resolve();

/**
 * The cloud keeps the unit that reaches it last. So one that is on its way arrives before the next is sent, and of
 * several that wait only the newest is.
 */
const sendInTurn = async ({ payload }: ReturnType<typeof Actions.vaUserUnitChange>) => {
  newest = payload;
  if (payload.isDebounced) await waitms(debounceMs);
  await sent;
  if (newest !== payload) return;
  const answer = httpPut(`orgs/${payload.slug}/users/units`, { user_unit: payload.userUnit });
  sent = answer.catch(() => undefined);
  await answer;
};

const { ask } = change({
  asks: Actions.vaUserUnitChange,
  answers: Actions.vaserUnitChangeSuccess,
  fails: Actions.vaUserUnitChangeFailure,
  send: sendInTurn,
  tells: error => failureText(error, 'changing user units'),
});

/** Returns undefined when a newer choice has followed, which is answered instead. */
export function* askForUnitChange(slug: string, userUnit: string): SagaGenerator<Outcome<unknown> | undefined> {
  const request = Actions.vaUserUnitChange({ slug, userUnit, isDebounced: true });
  const isNewer = (other: StoreAction) => other.type === request.type && other !== request;
  try {
    const { answer } = yield* race({ answer: call(ask, request), newer: take(isNewer) });
    return answer;
  } finally {
    // Without an outcome, charts that wait for this unit would wait for ever.
    if (yield* cancelled()) yield* put(Actions.vaUserUnitChangeFailure('Its caller was ended'));
  }
}
