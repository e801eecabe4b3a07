// What follows once it is known who signs in the typed address.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT, UL_ACCEPT_INVITE } from '@/core/config/constants';
import { RedirectionMode } from '@/core/config/enums';
import { AuthService } from '@/core/identity/AuthService';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AuthProviderActions } from '../provider/actions';
import { PROVIDER_STATUS } from '../provider/reducer';
import { handleAuthServiceErrorNativeEvents } from './handleAuthServiceErrorNativeEvents';

interface LoginSteps {
  askForPassword: (email?: string) => void;
  setLoginInProgress: (inProgress: boolean) => void;
}

/**
 * Returns the function that starts a sign-in at a provider.
 */
const useFederatedSignIn = (setLoginInProgress: LoginSteps['setLoginInProgress']) => {
  const dispatch = useAppDispatch();
  return (providerName: string): void => {
    setLoginInProgress(true);
    // The listeners must be in place before the page opens, or an early cancellation would leave
    // the log-in marked as in progress.
    handleAuthServiceErrorNativeEvents('login', dispatch, setLoginInProgress);
    new AuthService().navigateToFederatedIdentityProvider(providerName, RedirectionMode.SIGN_IN);
    dispatch(AuthProviderActions.resetProviderState());
  };
};

/**
 * Waits until the provider lookup is READY, then either asks for the password or opens the
 * provider's page.
 */
export const useProviderOutcome = ({ askForPassword, setLoginInProgress }: LoginSteps): void => {
  const provider = useAppSelector(state => state.features.auth.provider);
  const { url, status: linkStatus } = useAppSelector(state => state.universalLinking);
  const user = useAppSelector(state => state.features.auth.login.user);
  const isInvitationShown = useAppSelector(state => state.features.auth.acceptInviteScreen.status === 'VISIBLE');
  const signInAtProvider = useFederatedSignIn(setLoginInProgress);

  // The ref gives the effect the latest closure, so it reads the current link and invitation state
  // without having to run at each change of them.
  const act = useLatestRef(() => {
    const isInvitation = url.includes(UL_ACCEPT_INVITE);
    // Only an invitation link without a stored address holds the password step back; without an
    // invitation it opens even when the address is undefined.
    if (provider.providerType === 'normal') {
      // Uses the address in the store, because this screen may have been mounted anew since it was typed.
      if (user.email || !isInvitation) askForPassword(user.email);
      return;
    }
    // An invitation's own screen opens the provider's page itself.
    const isTakenCareOf = isInvitation || url.startsWith(DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT) || isInvitationShown;
    if (provider.providerName && !isTakenCareOf) signInAtProvider(provider.providerName);
  });
  // The user is listed because setUserEmail stores a new object each time: entering the same
  // address again runs this again. A change of isInvitationShown alone does not.
  useEffect(() => {
    if (provider.status === PROVIDER_STATUS.READY) act.current();
  }, [provider.status, linkStatus, user, act]);
};
