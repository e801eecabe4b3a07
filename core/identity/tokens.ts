// Reads the user pool's tokens. The services check their signatures, the app only reads what they say.
import { fromBase64Url } from './base64Url';
import type { IdentitySession, IdentityToken } from './types';

export interface PoolTokens {
  IdToken: string;
  AccessToken: string;
  RefreshToken?: string;
}

const payloadOf = (jwtToken: string): IdentityToken['payload'] => {
  try {
    return JSON.parse(
      new TextDecoder().decode(fromBase64Url(jwtToken.split('.')[1] ?? '')),
    ) as IdentityToken['payload'];
  } catch {
    return {};
  }
};

const tokenOf = (jwtToken: string): IdentityToken => ({ jwtToken, payload: payloadOf(jwtToken) });

export const sessionOf = ({ IdToken, AccessToken, RefreshToken = '' }: PoolTokens): IdentitySession => ({
  idToken: tokenOf(IdToken),
  accessToken: tokenOf(AccessToken),
  refreshToken: { token: RefreshToken },
});

/** The user's id in the pool, under which his tokens are stored. */
export const usernameOf = ({ idToken }: IdentitySession): string =>
  idToken.payload['cognito:username'] ?? idToken.payload.sub ?? '';

const nowSeconds = (): number => Math.floor(Date.now() / 1000);

/** How far the phone's clock is ahead of the pool's, measured by a token that has just been issued. */
export const clockDriftOf = ({ idToken, accessToken }: IdentitySession): number =>
  nowSeconds() - Math.min(Number(idToken.payload.iat ?? nowSeconds()), Number(accessToken.payload.iat ?? nowSeconds()));

export const isCurrent = ({ idToken, accessToken }: IdentitySession, clockDrift: number): boolean => {
  const now = nowSeconds() - clockDrift;
  return now < Number(idToken.payload.exp ?? 0) && now < Number(accessToken.payload.exp ?? 0);
};
