// Keeps the phone registered for the pushes of the current organisation, for as long as its user is in: also when the
// cloud or the push service was away at first, and when the phone gets another token.
import { call, put, type SagaGenerator, take, takeLatest } from 'typed-redux-saga';
import { failureKind } from '@/core/api/failures';
import { maxFCMTokenPostRetries } from '@/core/config/constants';
import { appEvent, nativeEventEmitter } from '@/core/config/events';
import { removeToast, toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { safeSaga } from '@/core/sagas/safeSaga';
import { untilDone } from '@/core/sagas/untilDone';
import { serverMessage } from '@/core/utils/serverMessage';
import { newsMissed } from '../missedNews';
import * as actions from './actions';
import { register, type Registration, storeToken } from './register';
import { takeOtherToken, tokenChanges } from './tokenChanges';

/** The toast about pushes that don't come stays until they do. */
function* tellOnce(registration: Registration) {
  if (registration.toldKey) return;
  const told = toast({
    title: 'Notification linking error',
    message: 'Please logout and login again to receive notifications',
    kind: 'error',
  });
  registration.toldKey = told.notification.key;
  yield* put(told);
}

function* takeBack(registration: Registration) {
  if (registration.toldKey) yield* put(removeToast(registration.toldKey));
  registration.toldKey = undefined;
}

/** Nobody knows of a failure of the push service that would last. */
const mayPass = (error: unknown) => failureKind(error) !== 'refusal';

function* registerUntilDone(registration: Registration): SagaGenerator<string> {
  function* onFailure(failures: number) {
    if (failures === 1) yield* call(storeToken, '');
    if (failures === maxFCMTokenPostRetries) yield* tellOnce(registration);
  }
  try {
    const token = (yield* untilDone(() => register(registration), { mayPass, onFailure })) ?? '';
    yield* call(storeToken, token);
    if (token) yield* takeBack(registration);
    if (token) yield* put(actions.addFCMTokenSuccess({}));
    return token;
  } catch (error) {
    console.warn('FCM Token add failure:', describeError(error));
    yield* call(storeToken, '');
    yield* tellOnce(registration);
    yield* put(actions.addFCMTokenFailure(serverMessage(error)));
    return '';
  }
}

function* keepRegistered({ payload: { slug } }: ReturnType<typeof actions.addFCMTokenAction>) {
  const registration: Registration = { slug, isOver: false };
  const changes = yield* call(tokenChanges);
  try {
    for (let former = ''; ;) {
      const token = yield* call(registerUntilDone, registration);
      if (former && token && former !== token) yield* put(actions.deleteFCMTokenAction({ token: former, slug }));
      former = token || former;
      if (token) yield* call(takeOtherToken, changes, token);
      else yield* take(newsMissed.type);
    }
  } finally {
    registration.isOver = true;
    changes.close();
  }
}

type Request = ReturnType<typeof actions.addFCMTokenAction | typeof actions.resetAddFCMToken>;

function* followLatest(request: Request) {
  if (request.type === actions.addFCMTokenAction.type) yield* keepRegistered(request);
}

/** After a restart of all workflows, only the screens know for which organisation the phone was registered. */
export const eventRegistrationRestarted = appEvent('event.pushRegistrationRestarted');

export function* watchAddFCMTokenRequest() {
  yield* takeLatest([actions.addFCMTokenAction.type, actions.resetAddFCMToken.type], safeSaga(followLatest));
  nativeEventEmitter.emit(eventRegistrationRestarted);
}
