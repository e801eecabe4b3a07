/*
 * Loads the sub-organisations of one slug and puts the outcome as actions. The loading saga
 * catches nothing itself: an error leaves it, and the saga that wraps it hands the error to the
 * failure handler through its `onError` option.
 */
import { call, put } from 'typed-redux-saga';
import { listOf, text } from '@/core/api/shape';
import { httpGet, serverMessage } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { OrgSelectActions } from '../selection/actions';
import type { SubOrganization } from '../types';
import { SubOrgListActions } from './actions';

const getSubOrgs = (slug: string) =>
  httpGet<{ results?: unknown }>(`orgs/${slug}/suborgs`, null, { count: 3, delay: 1000 });

export function* fetchSubOrgList({ payload }: ReturnType<typeof SubOrgListActions.fetchSubOrgList>) {
  // `results` is typed as unknown, so it has to pass `listOf` before it may enter the store.
  const { results } = yield* call(getSubOrgs, payload.slug);
  yield* put(
    SubOrgListActions.fetchSubOrgListSuccess(listOf<SubOrganization>(results, { uuid: text, name: text, slug: text })),
  );
}

export function* subOrgListFailed(error: unknown) {
  console.error('Error in getSubOrganisationListSaga:', describeError(error));
  yield* put(SubOrgListActions.fetchSubOrgListFailure(serverMessage(error)));
  // Sent after the list's own failure and with the same text, so that the selection hears of it
  // too.
  yield* put(OrgSelectActions.switchOrgFailure(serverMessage(error)));
}
