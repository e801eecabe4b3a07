// Which step an invitation needs next; the order of the rules decides.
import type { AuthProviderState } from '../provider/reducer';
import type { LoginStatus } from '../login/types';
import { ACCEPT_INVITE_STATUS } from './types';

export interface InvitationStanding {
  providerType: AuthProviderState['providerType'];
  isProceedPressed: boolean;
  loginStatus: LoginStatus;
  acceptInviteStatus: ACCEPT_INVITE_STATUS;
  email: string;
  /** The temporary password that the link carries for people without an account. */
  password: string | undefined;
  /** Setting a first password goes on to accept by itself. */
  hasSetPassword: boolean;
}

type InvitationStep = 'wait' | 'goToProvider' | 'leave' | 'signInFirst' | 'checkPassword' | 'signIn' | 'accept';

const { INIT, PASSWORD_VALIDATED, ALREADY_ACCEPTED } = ACCEPT_INVITE_STATUS;

const signedOutStep = ({ acceptInviteStatus, email, password }: InvitationStanding): InvitationStep => {
  if (!password) return email ? 'signInFirst' : 'wait';
  if (acceptInviteStatus === INIT) return 'checkPassword';
  return acceptInviteStatus === PASSWORD_VALIDATED ? 'signIn' : 'wait';
};

export const nextStep = (standing: InvitationStanding): InvitationStep => {
  const { providerType, isProceedPressed, loginStatus, acceptInviteStatus, hasSetPassword } = standing;
  if (providerType === 'federated') return isProceedPressed && acceptInviteStatus === INIT ? 'goToProvider' : 'wait';
  if (acceptInviteStatus === ALREADY_ACCEPTED) return 'leave';
  if (loginStatus === 'LOGGED_OUT' || loginStatus === 'NOT_LOGGED_IN') return signedOutStep(standing);
  if (loginStatus !== 'LOGGED_IN') return 'wait';
  // The link's password may already be the user's own: then nothing asked for a new one.
  const isSignedInByLink = acceptInviteStatus === PASSWORD_VALIDATED && !hasSetPassword;
  return acceptInviteStatus === INIT || isSignedInByLink ? 'accept' : 'wait';
};
