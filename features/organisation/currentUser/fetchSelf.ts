/*
 * Reads the own user record of one organisation, passes it through `recordOf` and puts it as the
 * success action. If the request or `recordOf` throws, no success is put.
 */
import { call, put } from 'typed-redux-saga';
import { list, record, recordOf, text } from '@/core/api/shape';
import { causeOf, failureText, httpGet, toast } from '@/core/http';
import { startPolicy } from '../startPolicy';
import { UserSelfActions } from './actions';
import type { UserSelfRecord } from './types';

const self = {
  first_name: text,
  last_name: text,
  email: text,
  role: record({ name: text }),
  role_actions: list(record({ name: text })),
};

const getSelf = (slug: string) => httpGet<unknown>(`orgs/${slug}/users/self`, null, startPolicy);

export function* fetchSelf({ slug }: ReturnType<typeof UserSelfActions.fetchSelf>) {
  yield* put(UserSelfActions.fetchSelfSuccess(recordOf<UserSelfRecord>(yield* call(getSelf, slug), self)));
}

/**
 * The failure action gets a text made from the error, while the toast says the same for every
 * error and takes its id from `causeOf`.
 */
export function* fetchSelfFailed(error: unknown) {
  yield* put(UserSelfActions.fetchSelfFailure(failureText(error, 'fetching user details')));
  return yield* put(toast({ title: 'Error', message: 'Failed to fetch User self', kind: 'error', id: causeOf(error) }));
}
