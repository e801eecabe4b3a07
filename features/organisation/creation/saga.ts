import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { orgCreateActions, subOrgCreateActions } from './actions';
import { createOrg, createOrgFailed } from './createOrg';
import { createSubOrg, createSubOrgFailed } from './createSubOrg';

const shown = { showProgress: true, showAPIErrorToast: true };

export function* watchCreateOrgRequest() {
  const { type } = orgCreateActions.createOrg;
  yield* takeEvery(type, safeSaga(createOrg, { ...shown, progressId: type, onError: createOrgFailed }));
}

export function* watchCreateSubOrgRequest() {
  const { type } = subOrgCreateActions.createSubOrg;
  yield* takeEvery(type, safeSaga(createSubOrg, { ...shown, progressId: type, onError: createSubOrgFailed }));
}
