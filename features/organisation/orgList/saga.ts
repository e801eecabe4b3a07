import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { OrgListActions } from './actions';
import { fetchOrgList, orgListFailed } from './fetchOrgList';

export function* watchOrganisationListSaga() {
  const { type } = OrgListActions.fetchOrgList;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: orgListFailed };
  yield* takeLatest(type, safeSaga(fetchOrgList, options));
}
