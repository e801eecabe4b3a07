// The log-out from the user's consent to the sign-in screen. It runs apart from every component:
// the drawer goes when the network drops, and a log-out must never stop half-way.
import { call, delay, put, race, take, takeLeading } from 'typed-redux-saga';
import {
  deleteFCMTokenAction,
  deleteFCMTokenFailure,
  deleteFCMTokenSuccess,
  resetAddFCMToken,
} from '@/core/channels/pushToken/actions';
import { giveUpPushToken } from '@/core/channels/pushToken/tokenOwner';
import { AuthService } from '@/core/identity/AuthService';
import { forgetPreferences } from '@/core/identity/stay';
import { closeAllToasts, toast } from '@/core/feedback/toasts';
import { DELETE_FCM_TOKEN_ACTION_PROCESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { pushMessaging } from '@/core/phone/push';
import { loginActions } from '../login/actions';
import { startLogout, type LeavingUser } from './actions';

/** A cloud that says nothing must not hold the user back. */
const longestRemovalMs = 15_000;

const warn = (what: string) => (error: unknown) => console.warn(what, describeError(error));

const readPushToken = (): Promise<string> => pushMessaging.readToken().catch(() => '');

const forgetSession = (): Promise<void> => new AuthService().forgetOnPhone().catch(warn('Session not cleared:'));

function* removeFromCloud(token: string, slug: string | undefined) {
  if (!token || !slug) return false;
  yield* put(deleteFCMTokenAction({ token, slug }));
  yield* put(showProgressFor(DELETE_FCM_TOKEN_ACTION_PROCESS_ID));
  const { answer } = yield* race({
    answer: take([deleteFCMTokenSuccess.type, deleteFCMTokenFailure.type]),
    tooLate: delay(longestRemovalMs),
  });
  return answer?.type === deleteFCMTokenSuccess.type;
}

function* removePushToken(slug: string | undefined) {
  // The phone's next token would else be registered for the user who leaves.
  yield* put(resetAddFCMToken());
  const token = yield* call(readPushToken);
  yield* call(forgetPreferences);
  // Nobody waits: when it fails, the next stay begins with it.
  giveUpPushToken().catch(warn('FCM Token not deleted from app:'));
  if (yield* removeFromCloud(token, slug)) {
    console.info('Successfully deleted FCM Token from cloud');
    return;
  }
  console.warn('Failed to delete FCM Token from cloud');
  console.warn('FCM Token will not be deleted in cloud but user will not receive the notification of previous user');
}

/** Without this, crash reports of the next user would name the last one. */
const forgetInCrashNotes = (): void => VTBugsnag.addMetadata(VTBugsnag.accountDetails, { slug: null, email: null });

function* finishLogout({ setSlug, setPermissions, clearWork, farewell }: LeavingUser) {
  yield* put(removeProgressFor(DELETE_FCM_TOKEN_ACTION_PROCESS_ID));
  clearWork?.().catch(warn('Offline data not cleared:'));
  yield* put(loginActions.logout(true));
  // Once more, because screens that were still mounted may have stored some preferences again while the cloud was
  // asked.
  void forgetPreferences();
  forgetInCrashNotes();
  yield* put(closeAllToasts());
  if (farewell) yield* put(toast({ title: '', message: farewell, kind: 'info' }));
  setSlug?.(undefined);
  setPermissions?.(undefined);
}

function* runLogout({ user }: ReturnType<typeof startLogout>) {
  let isPushRemoved = false;
  try {
    // First of all, so that an app that is ended during the slow requests starts signed out. The requests use the
    // tokens in memory.
    yield* call(forgetSession);
    yield* removePushToken(user.slug);
    isPushRemoved = true;
  } finally {
    yield* finishLogout(user);
    // If all workflows were ended by a failure elsewhere, the one that signs out has ended too: sign out here instead.
    if (!isPushRemoved) new AuthService().signOutCurrentUser().catch(warn('The identity client could not sign out:'));
  }
}

export function* watchLogoutStart() {
  yield* takeLeading(startLogout.type, runLogout);
}
