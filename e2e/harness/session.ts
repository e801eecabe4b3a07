import { localSettings } from '@/core/config/localSettings';
import { authSessionKeyPrefix } from '@/core/config/storageKeys';
import { makeCloud } from './cloud';

interface Tokens {
  sub: string;
  IdToken: string;
  AccessToken: string;
  RefreshToken: string;
}

/** What the app keeps of a signed-in user, so that a flow needn't begin at the log-in form. */
export const storedSession = async (cloudUrl: string, cloudPort: number, email: string) => {
  const { sub, ...tokens } = (await makeCloud(cloudUrl).post('sessions', { email })) as Tokens;
  const pool = `${authSessionKeyPrefix}CognitoIdentityServiceProvider.${localSettings(cloudPort).AUTH_USER_POOL_WEB_CLIENT}`;
  const entries = {
    LastAuthUser: sub,
    [`${sub}.idToken`]: tokens.IdToken,
    [`${sub}.accessToken`]: tokens.AccessToken,
    [`${sub}.refreshToken`]: tokens.RefreshToken,
    [`${sub}.clockDrift`]: '0',
  };
  return Object.entries(entries).map(([name, value]) => ({ name: `${pool}.${name}`, value }));
};
