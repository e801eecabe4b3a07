import { call, put, takeEvery } from 'typed-redux-saga';
import { httpGet, safeSaga } from '@/core/http';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { ProfileDetailsActions as Actions } from './actions';

const getProfile = ({ slug, uuid }: { slug: string; uuid: string }) => {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  return httpGet<DeviceProfileRecord>(`orgs/${slug}/device_profiles/${uuid}?timezone=${encodeURIComponent(timeZone)}`);
};

function* fetchDetails({ payload }: ReturnType<typeof Actions.fetchProfileDetails>) {
  yield* put(Actions.fetchProfileDetailsSuccess(yield* call(getProfile, payload)));
}

function* fetchFailed() {
  yield* put(Actions.fetchProfileDetailsFailure());
}

export function* watchProfileDetailsSagas() {
  const options = { progressId: 'PROFILE_DETAILS', showProgress: true, onError: fetchFailed };
  yield* takeEvery(Actions.fetchProfileDetails.type, safeSaga(fetchDetails, options));
}
