// Whose pushes reach this phone. The cloud goes on sending to a token that it knows, whoever holds the phone meanwhile,
// and for organisations in which he isn't: only another token ends that.
import { keyFcmToken, keyIsOrgPresent, keyPushTokenOwner } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { pushMessaging } from '@/core/phone/push';

const nobody = '';

let owner: string | undefined;

/** Phones that are as old as their first account don't tell whose token it is. */
const readOwner = async (): Promise<string | undefined> => {
  const stored = owner ?? (await keyValue.getItem(keyPushTokenOwner));
  if (stored !== null) return stored;
  return (await keyValue.getItem(keyIsOrgPresent)) === null ? nobody : undefined;
};

/** A full phone refuses to write, but not to remove: then the next start knows no owner, and takes another token. */
const noteOwner = async (account: string): Promise<void> => {
  owner = account;
  await keyValue.removeItem(keyPushTokenOwner);
  await keyValue
    .setItem(keyPushTokenOwner, account)
    .catch((error: unknown) => console.warn('Owner of the push token not stored:', describeError(error)));
};

const deleteToken = async (): Promise<void> => {
  // The phone tells of its next token at once. While the old one is stored, the new one would be registered in its place.
  await keyValue.removeItem(keyFcmToken);
  await pushMessaging.deleteToken();
  await noteOwner(nobody);
  console.debug('FCM Token successfully deleted from app');
};

let deletion: Promise<void> | undefined;

/** One at a time: a late deletion would take the token of the next account. */
export const giveUpPushToken = (): Promise<void> =>
  (deletion ??= deleteToken().finally(() => {
    deletion = undefined;
  }));

/** Fails for as long as the phone can't part with the token of another account, and must then be asked again. */
export const claimPushToken = async (account: string): Promise<void> => {
  await deletion;
  const present = await readOwner();
  if (present === account) return;
  if (present !== nobody) await giveUpPushToken();
  await noteOwner(account);
};
