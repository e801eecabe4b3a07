import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { SubOrgListActions } from './actions';
import { fetchSubOrgList, subOrgListFailed } from './fetchSubOrgList';

export function* watchSubOrganisationListSaga() {
  const { type } = SubOrgListActions.fetchSubOrgList;
  // The list belongs to one slug: the answer for the last one must not follow a reset or a newer request.
  const outdatedBy = [type, SubOrgListActions.fetchSubOrgListReset.type];
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy,
    onError: subOrgListFailed,
  };
  yield* takeEvery(type, safeSaga(fetchSubOrgList, options));
}
