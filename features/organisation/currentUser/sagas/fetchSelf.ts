/*
 * Reads the own user record for a slug and puts the answer unchanged as the success action.
 */
import { call, put } from 'typed-redux-saga';
import { failureText, httpGet, showToast } from '@/core/http';
import { UserSelfActions } from '../actions';
import type { UserSelfRecord } from '../types';

const getSelf = (slug: string) => httpGet<UserSelfRecord>(`orgs/${slug}/users/self`, null, { count: 3, delay: 1000 });

export function* fetchSelf({ slug }: ReturnType<typeof UserSelfActions.fetchSelf>) {
  yield* put(UserSelfActions.fetchSelfSuccess(yield* call(getSelf, slug)));
}

/**
 * Puts the toast first and the failure action second; only the latter carries a text made from the
 * error.
 */
export function* fetchSelfFailed(error: unknown) {
  yield* put(showToast('Error', 'Failed to fetch User self', 'error', true));
  yield* put(UserSelfActions.fetchSelfFailure(failureText(error, 'fetching user details')));
}
