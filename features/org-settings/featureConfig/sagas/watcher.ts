import { call, put, takeLatest } from 'typed-redux-saga';
import { APIServices, httpGet, safeSaga } from '@/core/http';
import { GetFeatureConfigActions as Actions, type OrgFeatureConfig } from '../actions';

const callGetFeatureConfigAPI = (slug: string) =>
  httpGet<OrgFeatureConfig>(`orgs/${slug}/org_features`, null, undefined, APIServices.HOST);

function* getFeatureConfigSaga({ slug }: ReturnType<typeof Actions.fetchOrgFeatureConfig>) {
  yield* put(Actions.fetchOrgFeatureConfigSuccess(yield* call(callGetFeatureConfigAPI, slug)));
}

function* getFeatureConfigFailed() {
  yield* put(Actions.fetchOrgFeatureConfigFailure());
}

export function* watchGetFeatureConfig() {
  const options = { outdatedBy: [Actions.resetOrgFeatureConfig.type], onError: getFeatureConfigFailed };
  yield* takeLatest(Actions.fetchOrgFeatureConfig.type, safeSaga(getFeatureConfigSaga, options));
}
