import type { IdentityUser } from '@/core/identity/types';

export enum ACCEPT_INVITE_STATUS {
  INIT,
  PASSWORD_VALIDATING,
  PASSWORD_VALIDATED,
  EXPIRED,
  ACCEPTING,
  ALREADY_ACCEPTED,
  SUCCESS,
  ERROR,
}

export interface Invitation {
  slug: string;
  subOrgSlugs?: string[];
  role?: string;
}

export interface PasswordAndInvitation extends Invitation {
  /** The challenged user, as the sign-in left it in the login slice. */
  user: IdentityUser;
  email: string;
  newPassword: string;
}

export interface FederatedInvitation extends Invitation {
  email: string;
  provider: string;
}

export interface AcceptInviteScreenStateType {
  /** "INIT": not mounted. "VISIBLE": drawn above the app. "INVISIBLE": mounted, but hidden while the user signs in. */
  status: 'INIT' | 'VISIBLE' | 'INVISIBLE';
}
