// One try to register the phone for the pushes of an organisation.
import { httpPost } from '@/core/api/verbs';
import { keyFcmToken } from '@/core/config/storageKeys';
import { AuthService } from '@/core/identity/AuthService';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { pushMessaging } from '@/core/phone/push';
import { tokenPath } from './removal';
import { claimPushToken } from './tokenOwner';

export interface Registration {
  readonly slug: string;
  /** Set with the end of the workflow: a token that is read after it may already be that of nobody, or of the next user. */
  isOver: boolean;
  /** Of the toast that says so, while pushes don't come. */
  toldKey?: string;
}

export const storeToken = (token: string): Promise<void> =>
  keyValue
    .setItem(keyFcmToken, token)
    .catch((error: unknown) => console.warn('Push token not stored:', describeError(error)));

/** Gives the token under which the cloud now knows the phone, or nothing where there is none to tell it. */
export const register = async (registration: Registration): Promise<string> => {
  const { username, attributes } = await new AuthService().getCurrentUserInfo();
  if (Object.keys(attributes).length === 0) return '';
  await claimPushToken(username);
  const token = await pushMessaging.readToken();
  if (registration.isOver) return '';
  if (token !== '') await httpPost(tokenPath({ token, slug: registration.slug }), '');
  else VTBugsnag.notify('Error getting FCM Token:', "User's device does not have a device token. FCM Toke is blank.");
  return token;
};
