// Takes the user from an invitation's link to the accepted invitation, one step for each answer.
import { useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks';
import {
  DL_IN_APP_BROWSER_ACCEPT_INVITE_ERROR_REDIRECT,
  DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT,
  UL_ACCEPT_INVITE,
} from '@/core/config/constants';
import { showToast, TOAST_INVITE_SUCCESS, TOAST_SSO_AUTH_ERROR } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { OrgListActions } from '@/features/organisation/public';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { handleAuthServiceErrorNativeEvents } from '../login/handleAuthServiceErrorNativeEvents';
import { AuthProviderActions } from '../provider/actions';
import { lookedUpDomain } from '../provider/lookedUpDomain';
import { PROVIDER_STATUS } from '../provider/reducer';
import { showSSOLoginErrorDialog } from '../provider/showSSOLoginErrorDialog';
import { acceptInviteActions, AcceptInviteScreenActions } from './actions';
import { invitationOf } from './invitationOf';
import { signedInEmail } from './signedInEmail';
import { ACCEPT_INVITE_STATUS } from './types';

const { INIT, PASSWORD_VALIDATED, ALREADY_ACCEPTED, SUCCESS, ERROR, EXPIRED } = ACCEPT_INVITE_STATUS;
const toastMs = 10_000;

const acceptedToast = () =>
  showToast('Success', 'Invitation accepted successfully', 'success', undefined, toastMs, undefined, TOAST_INVITE_SUCCESS);
const alreadyAcceptedToast = () => showToast('', 'Invitation is already accepted', 'info', undefined, toastMs);

export const useAcceptInvite = () => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(state => state.universalLinking);
  const { status: loginStatus, acceptInviteStatus, session } = useAppSelector(state => state.features.auth.login);
  const provider = useAppSelector(state => state.features.auth.provider);
  const isVisible = useAppSelector(state => state.features.auth.acceptInviteScreen.status === 'VISIBLE');
  const [isProceedPressed, setIsProceedPressed] = useState(false);

  const isInvitation = link.status === 'SUCCESS' && link.url.includes(UL_ACCEPT_INVITE);
  const invitation = invitationOf(link);
  const domain = invitation.email.split('@')[1] ?? '';
  /** An answer for another domain says nothing about this user. */
  const isProviderKnown = provider.status === PROVIDER_STATUS.READY && lookedUpDomain() === domain;

  const resetUsedStates = (force = false) => {
    dispatch(UniversalLinkingActions.resetUniversalLinkingState());
    dispatch(AuthProviderActions.resetProviderState());
    console.info(`Accept Invite States reset | isForceResetAcceptInvite = ${force}`);
    const isFailureShown = loginStatus === 'ERROR' || acceptInviteStatus === ERROR || acceptInviteStatus === EXPIRED;
    if (isFailureShown && !force) return;
    dispatch(acceptInviteActions.resetAcceptInvite());
    dispatch(AcceptInviteScreenActions.reset());
  };

  const openLink = () => {
    if (!isInvitation) return;
    dispatch(acceptInviteActions.resetAcceptInvite());
    if (domain && !isProviderKnown) dispatch(AuthProviderActions.getProviderForDomain(domain));
  };

  const returnFromProvider = () => {
    if (link.status !== 'SUCCESS') return;
    if (link.url.startsWith(DL_IN_APP_BROWSER_ACCEPT_INVITE_ERROR_REDIRECT)) {
      const { error_description } = link.otherInfo;
      VTBugsnag.notify('Accept invite SSO error redirect. universalLinking object =', link.status, error_description);
      showSSOLoginErrorDialog(dispatch, error_description);
      resetUsedStates();
    } else if (link.url.startsWith(DL_IN_APP_BROWSER_ACCEPT_INVITE_REDIRECT)) {
      if (acceptInviteStatus === INIT) dispatch(acceptInviteActions.acceptInprogressInvites());
      if (acceptInviteStatus === SUCCESS) dispatch(acceptedToast());
      if (acceptInviteStatus === ALREADY_ACCEPTED) dispatch(alreadyAcceptedToast());
      if (acceptInviteStatus === ERROR) {
        dispatch(showToast('', 'Unable to accept invite', 'error', undefined, undefined, undefined, TOAST_SSO_AUTH_ERROR));
      }
      if ([SUCCESS, ALREADY_ACCEPTED, ERROR].includes(acceptInviteStatus)) resetUsedStates();
    }
  };

  const takeOutcome = () => {
    const isEnded = acceptInviteStatus === SUCCESS || acceptInviteStatus === ALREADY_ACCEPTED;
    if (loginStatus === 'LOGGED_IN' && isEnded) {
      dispatch(OrgListActions.fetchOrgList());
      dispatch(acceptInviteStatus === SUCCESS ? acceptedToast() : alreadyAcceptedToast());
      resetUsedStates();
      return;
    }
    // While the user signs in on the log-in screen, a mistyped password is no answer to the invitation.
    if ((loginStatus === 'ERROR' && isVisible) || acceptInviteStatus === ERROR) {
      console.warn('The invitation could not be accepted');
      resetUsedStates();
    }
  };

  const acceptAsSignedIn = () => {
    const { slug, subOrgSlugs, role, email } = invitation;
    signedInEmail(session).then(
      ownEmail => isEmailEqual(ownEmail, email) && dispatch(acceptInviteActions.acceptInvite({ slug, subOrgSlugs, role })),
      (error: unknown) => console.warn('Nobody to accept the invitation:', describeError(error)),
    );
  };

  const signInFirst = () => {
    dispatch(showToast('', 'Please login to accept the invitation', 'info'));
    dispatch(loginActions.setUserEmail(invitation.email));
    dispatch(AcceptInviteScreenActions.setInvisible());
  };

  const decide = () => {
    if (!isInvitation || !isProviderKnown || !isVisible) return;
    const { slug, subOrgSlugs, role, email, password } = invitation;
    const isSignedOut = loginStatus === 'LOGGED_OUT' || loginStatus === 'NOT_LOGGED_IN';
    if (provider.providerType === 'federated') {
      if (!isProceedPressed || acceptInviteStatus !== INIT) return;
      handleAuthServiceErrorNativeEvents('accept_invite', dispatch);
      dispatch(acceptInviteActions.markAcceptInviteInProgress(email, slug, subOrgSlugs, role, provider.providerName));
    } else if (acceptInviteStatus === ALREADY_ACCEPTED) {
      dispatch(loginActions.setUserEmail(email));
      resetUsedStates();
    } else if (isSignedOut && !password && email) signInFirst();
    else if (isSignedOut && password && acceptInviteStatus === INIT) dispatch(acceptInviteActions.validatePassword(password));
    else if (isSignedOut && password && acceptInviteStatus === PASSWORD_VALIDATED) {
      dispatch(loginActions.login({ email, password, subOrgSlugs, rememberme: false }));
    } else if (loginStatus === 'LOGGED_IN' && acceptInviteStatus === INIT) acceptAsSignedIn();
  };

  // Several may run after one change, each with the values of the same drawing: their order is part of the rules.
  const reactions = useLatestRef({ openLink, returnFromProvider, takeOutcome, decide });
  useEffect(() => reactions.current.openLink(), [link.status, link.url, reactions]);
  useEffect(() => reactions.current.returnFromProvider(), [link.status, acceptInviteStatus, reactions]);
  useEffect(() => reactions.current.takeOutcome(), [loginStatus, acceptInviteStatus, reactions]);
  useEffect(
    () => reactions.current.decide(),
    [loginStatus, acceptInviteStatus, provider.status, link.status, isProceedPressed, isVisible, reactions],
  );

  return {
    loginStatus,
    acceptInviteStatus,
    invitation,
    isFederated: provider.providerType === 'federated' && !isProceedPressed,
    proceed: () => setIsProceedPressed(true),
    leave: () => resetUsedStates(true),
  };
};
