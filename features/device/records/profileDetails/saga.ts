import { call, put, takeEvery } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import { httpGet, safeSaga } from '@/core/http';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import { ProfileDetailsActions as Actions } from './actions';

const getProfile = async ({ slug, uuid }: { slug: string; uuid: string }) => {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  const path = `orgs/${slug}/device_profiles/${uuid}?timezone=${encodeURIComponent(timeZone)}`;
  return recordOf<DeviceProfileRecord>(await httpGet(path), profileShape);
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
