// Everything in the store that says how far an invitation has come.
import { UL_ACCEPT_INVITE } from '@/core/config/constants';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UniversalLinkingActions } from '../links/actions';
import { AuthProviderActions } from '../provider/actions';
import { isLookedUpDomain } from '../provider/lookedUpDomain';
import { PROVIDER_STATUS } from '../provider/reducer';
import { acceptInviteActions, AcceptInviteScreenActions } from './actions';
import { invitationOf } from './invitationOf';
import { ACCEPT_INVITE_STATUS } from './types';

const { ERROR, EXPIRED } = ACCEPT_INVITE_STATUS;

export const useInvitationState = () => {
  const link = useAppSelector(state => state.universalLinking);
  const { status: loginStatus, acceptInviteStatus, session } = useAppSelector(state => state.features.auth.login);
  const provider = useAppSelector(state => state.features.auth.provider);
  const isVisible = useAppSelector(state => state.features.auth.acceptInviteScreen.status === 'VISIBLE');

  const isInvitation = link.status === 'SUCCESS' && link.url.includes(UL_ACCEPT_INVITE);
  const invitation = invitationOf(link);
  const domain = invitation.email.split('@')[1] ?? '';
  return {
    link,
    loginStatus,
    acceptInviteStatus,
    session,
    provider,
    isVisible,
    isInvitation,
    invitation,
    domain,
    /** An answer for another domain says nothing about this user. */
    isProviderKnown: provider.status === PROVIDER_STATUS.READY && isLookedUpDomain(domain),
    /** True when it can't be found out how this user signs in: the invitation can't be accepted then. */
    isUnanswerable: isInvitation && (!domain || provider.status === PROVIDER_STATUS.ERROR),
  };
};

export type InvitationState = ReturnType<typeof useInvitationState>;

/**
 * Returns a function that resets the invitation. A failure stays on screen unless `force` is true, as when the user
 * leaves the screen.
 */
export const useResetInvitation = ({ loginStatus, acceptInviteStatus }: InvitationState) => {
  const dispatch = useAppDispatch();
  return (force = false): void => {
    dispatch(UniversalLinkingActions.resetUniversalLinkingState());
    dispatch(AuthProviderActions.resetProviderState());
    console.info(`Accept Invite States reset | isForceResetAcceptInvite = ${force}`);
    const isFailureShown = loginStatus === 'ERROR' || acceptInviteStatus === ERROR || acceptInviteStatus === EXPIRED;
    if (isFailureShown && !force) return;
    dispatch(acceptInviteActions.resetAcceptInvite());
    dispatch(AcceptInviteScreenActions.reset());
  };
};
