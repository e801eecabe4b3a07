// Takes the user from an invitation's link to the accepted invitation, one step for each answer.
import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import {
  DL_IN_APP_BROWSER_ACCEPT_INVITE_ERROR_REDIRECT,
  DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT,
  REDIRECT_ACCEPT_INVITE_URL,
} from '@/core/config/constants';
import { TOAST_INVITE_SUCCESS, TOAST_SSO_AUTH_ERROR, toast } from '@/core/feedback/toasts';
import { AuthService } from '@/core/identity/AuthService';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch } from '@/core/store';
import { OrgListActions } from '@/features/organisation/public';
import { AuthProviderActions } from '../provider/actions';
import { showRedirectError } from '../provider/showSSOLoginErrorDialog';
import { acceptInviteActions, AcceptInviteScreenActions } from './actions';
import { ACCEPT_INVITE_STATUS } from './types';
import { useInvitationState, useResetInvitation } from './useInvitationState';
import { useNextStep } from './useNextStep';

const { INIT, ALREADY_ACCEPTED, SUCCESS, ERROR } = ACCEPT_INVITE_STATUS;
const toastMs = 10_000;

const acceptedToast = () =>
  toast({
    title: 'Success',
    message: 'Invitation accepted successfully',
    kind: 'success',
    timeoutMs: toastMs,
    id: TOAST_INVITE_SUCCESS,
  });
const alreadyAcceptedToast = () =>
  toast({ title: '', message: 'Invitation is already accepted', kind: 'info', timeoutMs: toastMs });

/** The provider has signed in somebody who wasn't invited: his session would open the app at its next start. */
const forgetUnusedSession = (): void => {
  new AuthService()
    .signOutCurrentUser()
    .catch((error: unknown) => console.warn('The unused session stays:', describeError(error)));
};

export const useAcceptInvite = () => {
  const dispatch = useAppDispatch();
  const state = useInvitationState();
  const { link, loginStatus, acceptInviteStatus, provider, isVisible, isInvitation, domain } = state;
  const [isProceedPressed, setIsProceedPressed] = useState(false);
  const resetInvitation = useResetInvitation(state);
  const takeNextStep = useNextStep(state, isProceedPressed, resetInvitation);

  /** On top of another link's screen, an invitation without its own link would lead nowhere. */
  const giveWay = () => {
    dispatch(AuthProviderActions.resetProviderState());
    dispatch(acceptInviteActions.resetAcceptInvite());
    dispatch(AcceptInviteScreenActions.reset());
  };

  const openLink = () => {
    if (!isInvitation) {
      const isOther = link.status === 'SUCCESS' && !link.url.startsWith(REDIRECT_ACCEPT_INVITE_URL);
      // The form for the new password remembers its invitation, and stays.
      if (isOther && isVisible && loginStatus !== 'RESET_PASSWORD_REQUIRED') giveWay();
      return;
    }
    dispatch(acceptInviteActions.resetAcceptInvite());
    // The user's consent was for an earlier invitation.
    setIsProceedPressed(false);
  };

  const lookUpProvider = () => {
    if (isInvitation && isVisible && domain && !state.isProviderKnown)
      dispatch(AuthProviderActions.getProviderForDomain(domain));
  };

  const isEnded = acceptInviteStatus === SUCCESS || acceptInviteStatus === ALREADY_ACCEPTED;
  const isUserIn = loginStatus === 'LOGGED_IN' && isEnded;

  const returnFromProvider = () => {
    // For a user who is already in, `takeOutcome` shows the toast.
    if (link.status !== 'SUCCESS' || isUserIn) return;
    if (link.url.startsWith(DL_IN_APP_BROWSER_ACCEPT_INVITE_ERROR_REDIRECT)) {
      VTBugsnag.notify('Accept invite SSO error redirect. universalLinking object =', link.status);
      void showRedirectError(dispatch, link);
      resetInvitation();
    } else if (link.url.startsWith(DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT)) {
      if (acceptInviteStatus === INIT) dispatch(acceptInviteActions.acceptInprogressInvites());
      if (acceptInviteStatus === SUCCESS) dispatch(acceptedToast());
      if (acceptInviteStatus === ALREADY_ACCEPTED) dispatch(alreadyAcceptedToast());
      if (acceptInviteStatus === ERROR) {
        dispatch(toast({ title: '', message: 'Unable to accept invite', kind: 'error', id: TOAST_SSO_AUTH_ERROR }));
        if (loginStatus !== 'LOGGED_IN') forgetUnusedSession();
      }
      if (isEnded || acceptInviteStatus === ERROR) resetInvitation();
    }
  };

  const takeOutcome = () => {
    if (isUserIn) {
      dispatch(OrgListActions.fetchOrgList());
      dispatch(acceptInviteStatus === SUCCESS ? acceptedToast() : alreadyAcceptedToast());
      resetInvitation();
      return;
    }
    // A failed sign-in counts only while the invitation is visible. When it is hidden, the user has mistyped a password
    // on the log-in screen and can try again.
    if ((loginStatus === 'ERROR' && isVisible) || acceptInviteStatus === ERROR) {
      console.warn('The invitation could not be accepted');
      resetInvitation();
    }
  };

  // A single change can run several of these effects, all with the same values: their order matters.
  const reactions = useLatestRef({ openLink, lookUpProvider, returnFromProvider, takeOutcome, takeNextStep });
  useEffect(() => reactions.current.openLink(), [link.status, link.url, reactions]);
  useEffect(() => reactions.current.lookUpProvider(), [link.status, link.url, isVisible, reactions]);
  useEffect(() => reactions.current.returnFromProvider(), [link.status, acceptInviteStatus, reactions]);
  useEffect(() => reactions.current.takeOutcome(), [loginStatus, acceptInviteStatus, reactions]);
  useEffect(
    () => reactions.current.takeNextStep(),
    [loginStatus, acceptInviteStatus, provider.status, link.status, isProceedPressed, isVisible, reactions],
  );

  return {
    loginStatus,
    acceptInviteStatus,
    invitation: state.invitation,
    isUnanswerable: state.isUnanswerable,
    isFederated: provider.providerType === 'federated' && !isProceedPressed,
    proceed: () => setIsProceedPressed(true),
    leave: () => resetInvitation(true),
  };
};
