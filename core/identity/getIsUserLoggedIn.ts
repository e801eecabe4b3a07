// Tells without network whether somebody is signed in on this phone.
import { settings } from '../config/settings';
import { authSessionKeyPrefix, keyIsOrgPresent } from '../config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';

/** A user without any organisation counts as not signed in: there is no field work for them. */
export const getIsUserLoggedIn = async (): Promise<boolean> => {
  const lastUser = `${authSessionKeyPrefix}CognitoIdentityServiceProvider.${settings.AUTH_USER_POOL_WEB_CLIENT}.LastAuthUser`;
  const isOrgPresent = (await keyValue.getItem(keyIsOrgPresent)) === 'true';
  return isOrgPresent && Boolean(await keyValue.getItem(lastUser));
};
