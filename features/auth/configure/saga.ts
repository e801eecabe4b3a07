// Nothing can sign in before an organisation's identity settings are fetched and applied.
import { all, call, put, takeLatest } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { AuthService } from '@/core/identity/AuthService';
import { httpGet } from '@/core/api/verbs';
import { toast } from '@/core/feedback/toasts';
import type { AuthConfiguration } from '@/core/identity/types';
import { configureActions } from './actions';

/** Nothing is on screen yet, and without an answer the built-in settings serve as well. */
const longestWaitMs = 5000;

const readConfiguration = async (slug: string) => {
  const path = `auth/config/${encodeURIComponent(slug)}`;
  const answer = await httpGet(path, null, { count: 0, timeoutMs: longestWaitMs }, APIServices.HOST);
  return recordOf<AuthConfiguration>(answer, {});
};

export function* getAmplifyConfigSaga({ payload: slug }: ReturnType<typeof configureActions.requestConfigs>) {
  try {
    const config = yield* call(readConfiguration, slug);
    yield* put(configureActions.requestConfigSuccess(config));
  } catch (error) {
    yield* put(configureActions.requestConfigFailure(error));
  }
}

export function* configureAmplifySaga({ payload }: ReturnType<typeof configureActions.configureAmplify>) {
  try {
    new AuthService().configure(payload);
    yield* put(configureActions.configureAmplifySuccess());
  } catch (error) {
    yield* put(toast({ title: 'Config failed', message: 'Authentication Config Failed', kind: 'error' }));
    yield* put(configureActions.configureAmplifyFailure(error));
  }
}

export function* configureSagas() {
  yield* all([
    takeLatest(configureActions.requestConfigs.type, getAmplifyConfigSaga),
    takeLatest(configureActions.configureAmplify.type, configureAmplifySaga),
  ]);
}
