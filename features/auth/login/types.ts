import type { IdentitySession, IdentityUser } from '@/core/identity/types';
import type { ACCEPT_INVITE_STATUS } from '../invite/types';

export type LoginStatus =
  | 'UNKNOWN'
  | 'CHECKING_CURRENT_SESSION'
  | 'POOL_UNREACHABLE'
  | 'LOGGED_IN'
  | 'NOT_LOGGED_IN'
  | 'LOGGED_OUT'
  | 'ERROR'
  | 'RESET_PASSWORD_REQUIRED'
  | 'FORGOT_PASSWORD_CODE_SENT'
  | 'VERIFICATION_MAIL_SENT';

/** The tokens and attributes of the signed-in user; empty after a federated sign-in. */
export type LoginSession = Partial<IdentitySession> & {
  username?: string;
  email?: string;
  given_name?: string;
  family_name?: string;
  /** What the organisation service answered to an accepted invitation. */
  response?: unknown;
};

export interface SignInBody {
  email: string;
  password: string;
  subOrgSlugs?: string[];
  rememberme?: boolean;
}

export interface LoginState {
  status: LoginStatus;
  /** While a new password is required, the challenged user: it goes back to the identity client as the same object. */
  session: LoginSession | IdentityUser | null;
  user: { email?: string };
  acceptInviteStatus: ACCEPT_INVITE_STATUS;
  login: LoginSession | readonly [];
  messages?: { type: 'error'; errorCode?: string; message?: string }[];
  isProcessing?: boolean;
  isLoggedIn?: boolean;
  isLoggingIn?: boolean;
}
