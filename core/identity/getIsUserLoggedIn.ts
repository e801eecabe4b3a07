// Tells without network whether somebody is signed in on this phone.
import { settings } from '../config/settings';
import { authSessionKeyPrefix, keyIsOrgPresent } from '../config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';

/** The user's id in the pool, before the rest of the session is read. */
export const readStoredUser = (): Promise<string | null> =>
  keyValue.getItem(
    `${authSessionKeyPrefix}CognitoIdentityServiceProvider.${settings.AUTH_USER_POOL_WEB_CLIENT}.LastAuthUser`,
  );

/** A user without any organisation counts as not signed in: there is no field work for them. */
export const getIsUserLoggedIn = async (): Promise<boolean> => {
  const isOrgPresent = (await keyValue.getItem(keyIsOrgPresent)) === 'true';
  return isOrgPresent && Boolean(await readStoredUser());
};
