// Makes and checks the tokens (RS256) of the sample accounts.
import { randomUUID, sign, verify } from 'node:crypto';
import { privateKey, publicKey } from './keys';

export interface TokenClaims {
  sub: string;
  email: string;
  token_use: 'id' | 'access' | 'refresh';
  iat: number;
  exp: number;
}

const encode = (value: unknown): string => Buffer.from(JSON.stringify(value)).toString('base64url');

export const signToken = (claims: Omit<TokenClaims, 'iat'> & Record<string, unknown>): string => {
  const issued = { iat: Math.floor(Date.now() / 1000), jti: randomUUID(), ...claims };
  const text = `${encode({ alg: 'RS256', kid: 'local' })}.${encode(issued)}`;
  return `${text}.${sign('sha256', Buffer.from(text), privateKey).toString('base64url')}`;
};

const claimsOf = (payload: string): TokenClaims | undefined => {
  try {
    return JSON.parse(Buffer.from(payload, 'base64url').toString()) as TokenClaims;
  } catch {
    return undefined;
  }
};

export const verifyToken = (token: string, use: TokenClaims['token_use']): TokenClaims | undefined => {
  const [header = '', payload = '', signature = ''] = token.split('.');
  const isOurs = verify('sha256', Buffer.from(`${header}.${payload}`), publicKey, Buffer.from(signature, 'base64url'));
  const claims = isOurs ? claimsOf(payload) : undefined;
  return claims?.token_use === use && claims.exp > Date.now() / 1000 ? claims : undefined;
};

/** The signed-in account behind "Bearer <ID token>" or the bare token; nothing for a missing, foreign or expired one. */
export const verifyIdToken = (authorization: string | null | undefined): TokenClaims | undefined =>
  authorization ? verifyToken(authorization.replace(/^Bearer /, ''), 'id') : undefined;
