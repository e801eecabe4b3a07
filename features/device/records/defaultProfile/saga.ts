import { call, put, takeEvery } from 'typed-redux-saga';
import { settings } from '@/core/config/settings';
import { safeSaga } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { allODREnabledProfileDetailsActions as Actions } from './actions';

/** A public file outside the cloud's services: it is asked for without the user's token. */
const getPublishedProfile = async (): Promise<object | null> => {
  const answer = await fetch(settings.ALL_ODR_ENABLED_PROFILE_API_URL);
  if (!answer.ok) throw new Error(`The default profile was answered with status ${answer.status}`);
  const text = await answer.text();
  return text === '' ? null : (JSON.parse(text) as object | null);
};

function* fetchDefaultProfile() {
  const profile = yield* call(getPublishedProfile);
  console.debug('All odr enabled profile API Response: ', JSON.stringify(profile));
  yield* put(Actions.allODREnabledProfileDetailsSuccess(profile));
}

function* fetchFailed(error: unknown) {
  console.error('Error in all odr enabled profile API:', describeError(error));
  yield* put(Actions.allODREnabledProfileDetailsFailure(error));
}

export function* watchAllODREnabledProfileSaga() {
  const { type } = Actions.allODREnabledProfileDetailsProgress;
  yield* takeEvery(type, safeSaga(fetchDefaultProfile, { onError: fetchFailed }));
}
