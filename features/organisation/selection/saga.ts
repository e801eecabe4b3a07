import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { OrgSelectActions } from './actions';
import { reportSwitch, switchFailed } from './reportSwitch';

export function* watchOrgSelectorSaga() {
  const { type } = OrgSelectActions.switchOrg;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: switchFailed };
  yield* takeLatest(type, safeSaga(reportSwitch, options));
}
