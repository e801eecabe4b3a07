// What the app sees of a signed-in or challenged user.

export interface IdentityToken {
  jwtToken: string;
  payload: Record<string, unknown> & {
    email?: string;
    iat?: number;
    exp?: number;
    sub?: string;
    'cognito:username'?: string;
  };
}

export interface IdentitySession {
  idToken: IdentityToken;
  accessToken: IdentityToken;
  refreshToken: { token: string };
}

export type ChallengeName = 'SMS_MFA' | 'SOFTWARE_TOKEN_MFA' | 'NEW_PASSWORD_REQUIRED' | 'MFA_SETUP';

/** The open step of a sign-in; a plain record, so that it may wait in the store. */
interface PendingChallenge {
  session: string;
  userAttributes: Record<string, string>;
  requiredAttributes: string[];
}

export interface IdentityUser {
  username: string;
  signInUserSession?: IdentitySession;
  challengeName?: ChallengeName;
  challenge?: PendingChallenge;
}

export interface IdentityResult {
  type: 'SUCCESS' | 'ERROR';
  message: unknown;
}

export interface SignUpRecord {
  email: string;
  password: string;
  givenName: string;
  familyName: string;
  country_code: string;
  org_name: string;
  slug: string;
}

/** Identity settings that the platform keeps for an organisation. */
export type AuthConfiguration = Record<string, unknown>;
