// Keeps the phone registered for the pushes of the current organisation, for as long as its user is in: also when the
// cloud or the push service was away at first, and when the phone gets another token.
import { buffers, eventChannel, type EventChannel } from 'redux-saga';
import { call, put, type SagaGenerator, take, takeLatest } from 'typed-redux-saga';
import { failureKind } from '@/core/api/failures';
import { httpPost } from '@/core/api/verbs';
import { maxFCMTokenPostRetries } from '@/core/config/constants';
import { keyFcmToken } from '@/core/config/storageKeys';
import { removeToast, toast } from '@/core/feedback/toasts';
import { AuthService } from '@/core/identity/AuthService';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { pushMessaging } from '@/core/phone/push';
import { safeSaga } from '@/core/sagas/safeSaga';
import { untilDone } from '@/core/sagas/untilDone';
import { serverMessage } from '@/core/utils/serverMessage';
import { newsMissed } from '../missedNews';
import * as actions from './actions';
import { tokenPath } from './removal';
import { claimPushToken } from './tokenOwner';

interface Registration {
  readonly slug: string;
  /** Set with the end of the workflow: a token that is read after it may already be that of nobody, or of the next user. */
  isOver: boolean;
  /** The toast about pushes that don't come. */
  toldKey?: string;
}

const storeToken = (token: string) =>
  keyValue
    .setItem(keyFcmToken, token)
    .catch((error: unknown) => console.warn('Push token not stored:', describeError(error)));

/** Gives the token under which the cloud now knows the phone, or nothing where there is none to tell it. */
const register = async (registration: Registration): Promise<string> => {
  const { username, attributes } = await new AuthService().getCurrentUserInfo();
  if (Object.keys(attributes).length === 0) return '';
  await claimPushToken(username);
  const token = await pushMessaging.readToken();
  if (registration.isOver) return '';
  if (token !== '') await httpPost(tokenPath({ token, slug: registration.slug }), '');
  else VTBugsnag.notify('Error getting FCM Token:', "User's device does not have a device token. FCM Toke is blank.");
  return token;
};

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
    if (token && registration.toldKey) yield* put(removeToast(registration.toldKey));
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

const tokenChanges = (): EventChannel<true> =>
  eventChannel(emit => pushMessaging.listenToTokenChange(() => emit(true)), buffers.sliding(1));

const readToken = () => pushMessaging.readToken().catch(() => undefined);

function* takeOtherToken(changes: EventChannel<true>, token: string) {
  do yield* take(changes);
  while ((yield* call(readToken)) === token);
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

export function* watchAddFCMTokenRequest() {
  yield* takeLatest([actions.addFCMTokenAction.type, actions.resetAddFCMToken.type], safeSaga(followLatest));
}
