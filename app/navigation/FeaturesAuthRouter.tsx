// Signed in or not: the drawer with everything, or the sign-in screens.
import { useEffect, useMemo, useState } from 'react';
import { PostSplashScreenLoader } from '@/app/start/PostSplashScreenLoader';
import { RetryPage } from '@/components/screen-state/RetryPage';
import { VTPane } from '@/components/kit/VTPane/VTPane';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { onDemand } from '@/components/screen-state/onDemand';
import { AuthContext, NotificationContext, type PushMessage } from '@/core/contexts';
import { closeAllToasts } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AuthStackNavigator } from '@/features/auth/navigation';
import { loginActions } from '@/features/auth/public';
import { AcceptInviteHandler } from '@/features/auth/views';
import { DeviceList } from '@/features/device/asset-list/navigation';

// By then the log-in screen is drawn and reacts to presses.
const settledAfterMs = 1000;

/**
 * The import sits inside the function, so the drawer and what only it imports are loaded on
 * demand. A plain import of DrawerStackScreen at the top would load it all at start.
 */
const SignedInApp = onDemand(async () => (await import('./DrawerStackScreen')).DrawerStackScreen);

/** Loads the code of the signed-in app while the user types address and password. */
const useCodeAhead = (isSigningIn: boolean) =>
  useEffect(() => {
    if (!isSigningIn) return;
    // The drawer comes first, then DeviceList, the first screen it shows.
    const timer = setTimeout(() => void SignedInApp.readAhead().then(DeviceList.readAhead), settledAfterMs);
    // Leaving the sign-in state within the first second cancels the reading ahead; once begun, it
    // runs on.
    return () => clearTimeout(timer);
  }, [isSigningIn]);

/**
 * Runs again with each change of status. Only UNKNOWN starts a check, so the states that follow
 * from it don't start another. Toasts left from signing in are closed once the user is in.
 */
const useSessionCheck = () => {
  const dispatch = useAppDispatch();
  const status = useAppSelector(state => state.features.auth.login.status);
  useEffect(() => {
    const isLoggedIn = status === 'LOGGED_IN';
    if (status === 'UNKNOWN') dispatch(loginActions.checkCurrentSession());
    if (isLoggedIn) {
      console.info('User is logged in');
      dispatch(closeAllToasts());
    }
    VTBugsnag.addMetadata(VTBugsnag.accountDetails, { is_logged_in: isLoggedIn });
  }, [status, dispatch]);
  return status;
};

const useAuthValue = () => {
  const dispatch = useAppDispatch();
  // Depends on dispatch alone, so users of AuthContext aren't drawn again with each render of the
  // router. Only signOut does something here; signIn and signUp are empty.
  return useMemo(
    () => ({ signIn: () => {}, signUp: () => {}, signOut: () => void dispatch(loginActions.logout(true)) }),
    [dispatch],
  );
};

/**
 * All hooks stand above the early returns, because React needs the same hooks in the same order in
 * each render, whatever the status is.
 */
export const FeaturesAuthRouter = () => {
  const dispatch = useAppDispatch();
  const status = useSessionCheck();
  useCodeAhead(status === 'NOT_LOGGED_IN');
  const authValue = useAuthValue();
  const [notification, setNotification] = useState<PushMessage | undefined>();
  // A new object only when the notification changes; otherwise each render would wake all who read
  // the context.
  const notificationValue = useMemo(() => ({ notification, setNotification }), [notification]);
  // The invitation hides the pane with the app or the sign-in screens. AcceptInviteHandler stands
  // outside that pane and so isn't hidden with it.
  const isCovered = useAppSelector(state => state.features.auth.acceptInviteScreen.status === 'VISIBLE');

  // UNKNOWN is included because the first render comes before the effect that starts the check.
  if (status === 'UNKNOWN' || status === 'CHECKING_CURRENT_SESSION') return <PostSplashScreenLoader showConfigLoader />;
  if (status === 'POOL_UNREACHABLE') return <RetryPage onRetry={() => dispatch(loginActions.checkCurrentSession())} />;
  return (
    <AuthContext value={authValue}>
      <VTPane isShown={!isCovered}>
        <VTSafeAreaView statusBarMode="skip_set">
          {status === 'LOGGED_IN' ? (
            <NotificationContext value={notificationValue}>
              <SignedInApp />
            </NotificationContext>
          ) : (
            <AuthStackNavigator />
          )}
        </VTSafeAreaView>
      </VTPane>
      <AcceptInviteHandler />
    </AuthContext>
  );
};
