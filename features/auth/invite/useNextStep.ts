// Does what an invitation needs next.
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { loginActions } from '../login/actions';
import { handleAuthServiceErrorNativeEvents } from '../login/handleAuthServiceErrorNativeEvents';
import { acceptInviteActions, AcceptInviteScreenActions } from './actions';
import { nextStep } from './nextStep';
import { signedInEmail } from './signedInEmail';
import { ACCEPT_INVITE_STATUS } from './types';
import type { InvitationState } from './useInvitationState';

export const useNextStep = (state: InvitationState, isProceedPressed: boolean, resetInvitation: () => void) => {
  const dispatch = useAppDispatch();
  const { provider, loginStatus, acceptInviteStatus, session } = state;
  const { slug, subOrgSlugs, role, email, password = '' } = state.invitation;

  const accept = () => {
    signedInEmail(session).then(
      ownEmail =>
        isEmailEqual(ownEmail, email) && dispatch(acceptInviteActions.acceptInvite({ slug, subOrgSlugs, role })),
      (error: unknown) => {
        console.warn('Nobody to accept the invitation:', describeError(error));
        dispatch(acceptInviteActions.acceptInviteFailure(ACCEPT_INVITE_STATUS.ERROR));
      },
    );
  };

  const steps = {
    wait: () => {},
    goToProvider: () => {
      handleAuthServiceErrorNativeEvents('accept_invite', dispatch);
      dispatch(acceptInviteActions.markAcceptInviteInProgress(email, slug, subOrgSlugs, role, provider.providerName));
    },
    leave: () => {
      dispatch(loginActions.setUserEmail(email));
      resetInvitation();
    },
    signInFirst: () => {
      dispatch(toast({ title: '', message: 'Please login to accept the invitation', kind: 'info' }));
      dispatch(loginActions.setUserEmail(email));
      dispatch(AcceptInviteScreenActions.setInvisible());
    },
    checkPassword: () => dispatch(acceptInviteActions.validatePassword(password)),
    signIn: () => dispatch(loginActions.login({ email, password, subOrgSlugs, rememberme: false })),
    accept,
  };

  return (): void => {
    if (!state.isInvitation || !state.isProviderKnown || !state.isVisible) return;
    const hasSetPassword = session !== null && 'email' in session;
    const { providerType } = provider;
    steps[
      nextStep({ providerType, isProceedPressed, loginStatus, acceptInviteStatus, email, password, hasSetPassword })
    ]();
  };
};
