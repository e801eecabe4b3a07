// The tokens that an account gets, and which of them were taken back.
import { inWorld } from '../core/world';
import { findAccount, type Account } from './accounts';
import { PoolRefusal } from './refusal';
import { signToken, verifyToken } from './tokens';

const hour = 3600;
/**
 * Holds the jti of revoked refresh tokens, not the tokens themselves.
 */
const revoked = inWorld(() => new Set<string>());

const personClaims = ({ sub, email }: Account) => ({ sub, email, 'cognito:username': sub });

const issueTokens = (account: Account) => ({
  IdToken: signToken('id', hour, {
    ...personClaims(account),
    given_name: account.firstName,
    family_name: account.lastName,
  }),
  AccessToken: signToken('access', hour, { sub: account.sub, username: account.sub }),
  ExpiresIn: hour,
  TokenType: 'Bearer',
});

/**
 * The refresh token lasts 30 days, or 2,592,000 seconds. It carries the e-mail address, by which
 * renewSession finds the account again.
 */
export const openSession = (account: Account) => ({
  ...issueTokens(account),
  RefreshToken: signToken('refresh', 30 * 24 * hour, personClaims(account)),
});

/**
 * Returns new ID and access tokens but no refresh token, so the client goes on using the one it
 * has until it expires.
 */
export const renewSession = (refreshToken: string) => {
  const claims = verifyToken(refreshToken, 'refresh');
  // An invalid token, a revoked one and one whose account is gone all end in the same refusal.
  const account = claims && !revoked().has(claims.jti) ? findAccount(claims.email) : undefined;
  if (!account) throw new PoolRefusal('NotAuthorizedException', 'Refresh Token has been revoked');
  return issueTokens(account);
};

export const revokeSession = (refreshToken: string): void => {
  const claims = verifyToken(refreshToken, 'refresh');
  // A token that does not verify could not renew a session either, so there is nothing to take
  // back.
  if (claims) revoked().add(claims.jti);
};

export const accountOfAccessToken = (accessToken: string): Account => {
  const claims = verifyToken(accessToken, 'access');
  // Looked up by sub, because access tokens carry no e-mail address.
  const account = claims && findAccount(claims.sub);
  if (!account) throw new PoolRefusal('NotAuthorizedException', 'Access Token has expired');
  return account;
};
