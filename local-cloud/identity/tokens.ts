// Makes and checks the tokens (RS256) of the sample accounts.
import { randomUUID, sign, verify } from 'node:crypto';
import { privateKey, publicKey } from './keys';

type TokenUse = 'id' | 'access' | 'refresh' | 'challenge' | 'credentials';

export interface TokenClaims {
  sub: string;
  email: string;
  token_use: TokenUse;
  jti: string;
  iat: number;
  exp: number;
}

/**
 * Base64url keeps the parts free of dots, on which verifyToken splits the token.
 */
const encode = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString('base64url');

export const signToken = (token_use: TokenUse, validSeconds: number, claims: Record<string, unknown>): string => {
  // JWT times are whole seconds: with iat 1000 and validSeconds 3600, exp becomes 4600.
  const iat = Math.floor(Date.now() / 1000);
  // The spread stands first, so a claim passed in can't replace token_use, jti, iat or exp.
  const text = `${encode({ alg: 'RS256', kid: 'local' })}.${encode({ ...claims, token_use, jti: randomUUID(), iat, exp: iat + validSeconds })}`;
  return `${text}.${sign('sha256', Buffer.from(text), privateKey).toString('base64url')}`;
};

const claimsOf = <T>(payload: string): T | undefined => {
  try {
    return JSON.parse(Buffer.from(payload, 'base64url').toString()) as T;
  } catch {
    return undefined;
  }
};

export const verifyToken = <T extends TokenClaims = TokenClaims>(token: string, use: TokenUse): T | undefined => {
  const [header = '', payload = '', signature = ''] = token.split('.');
  // The signature covers the encoded text and is checked before the payload is parsed. Missing
  // parts become empty strings, so a text without dots is refused instead of throwing.
  const isOurs = verify('sha256', Buffer.from(`${header}.${payload}`), publicKey, Buffer.from(signature, 'base64url'));
  const claims = isOurs ? claimsOf<T>(payload) : undefined;
  // The use must match too, so a refresh token doesn't pass for an ID token. A token ends at the
  // very moment of exp.
  return claims?.token_use === use && claims.exp > Date.now() / 1000 ? claims : undefined;
};

/** The signed-in account behind "Bearer <ID token>" or the bare token; nothing for a missing, foreign or expired one. */
export const verifyIdToken = (authorization: string | null | undefined): TokenClaims | undefined =>
  authorization ? verifyToken(authorization.replace(/^Bearer /, ''), 'id') : undefined;
