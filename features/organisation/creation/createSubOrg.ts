/*
 * Posts a sub-organisation below its parent and reports the success; `createSubOrgFailed` puts the
 * failure action, without the error.
 */
import { call, put } from 'typed-redux-saga';
import { httpPost, toast } from '@/core/http';
import { OrgListActions } from '../orgList/actions';
import { subOrgCreateActions, type SubOrgCreateRequest } from './actions';

const postSubOrg = ({ orgSlug, subOrgName, subOrgSlug }: SubOrgCreateRequest) =>
  httpPost(`orgs/${orgSlug}/suborgs`, { name: subOrgName, slug: subOrgSlug });

export function* createSubOrg({ payload }: ReturnType<typeof subOrgCreateActions.createSubOrg>) {
  yield* call(postSubOrg, payload);
  yield* put(subOrgCreateActions.createSubOrgSuccess());
  yield* put(toast({ title: 'Success', message: 'Sub-Organization created successfully!', kind: 'success' }));
  // The parent's new entry exists only once the post has returned, so the list is fetched after it
  // and not after a post that throws.
  yield* put(OrgListActions.fetchOrgList());
}

export function* createSubOrgFailed() {
  yield* put(subOrgCreateActions.createSubOrgFailure());
}
