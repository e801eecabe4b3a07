import { call, put, takeLatest } from 'typed-redux-saga';
import { list, listOf, record, text } from '@/core/api/shape';
import { APIServices, httpGet, safeSaga } from '@/core/http';
import { GetFeatureConfigActions as Actions, type OrgFeatureConfig } from './actions';

const place = { suborg_uuid: text, features: list(record({ unique_name: text, feature_config: text })) };

const callGetFeatureConfigAPI = (slug: string) =>
  httpGet<unknown>(`orgs/${slug}/org_features`, null, undefined, APIServices.HOST);

function* getFeatureConfigSaga({ slug }: ReturnType<typeof Actions.fetchOrgFeatureConfig>) {
  const answer = yield* call(callGetFeatureConfigAPI, slug);
  yield* put(Actions.fetchOrgFeatureConfigSuccess(listOf<OrgFeatureConfig[number]>(answer, place)));
}

function* getFeatureConfigFailed() {
  yield* put(Actions.fetchOrgFeatureConfigFailure());
}

export function* watchGetFeatureConfig() {
  const options = { outdatedBy: [Actions.resetOrgFeatureConfig.type], onError: getFeatureConfigFailed };
  yield* takeLatest(Actions.fetchOrgFeatureConfig.type, safeSaga(getFeatureConfigSaga, options));
}
