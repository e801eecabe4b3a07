// Whose pushes reach this phone. The cloud goes on sending to a token that it knows, whoever holds the phone meanwhile,
// and for organisations in which he isn't: only another token ends that.
import { keyFcmToken, keyIsOrgPresent, keyPushTokenOwner } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { pushMessaging } from '@/core/phone/push';
import { takeTurns } from '@/core/phone/turns';

const nobody = '';

/** On a phone whose users came before anybody took note of them, it may be anybody's. */
const readOwner = async (): Promise<string | undefined> => {
  const stored = await keyValue.getItem(keyPushTokenOwner);
  if (stored !== null) return stored;
  return (await keyValue.getItem(keyIsOrgPresent)) === null ? nobody : undefined;
};

/** A full phone refuses to write, but not to remove: then nobody's name stands there, and the token is changed once more. */
const noteOwner = async (account: string): Promise<void> => {
  await keyValue.removeItem(keyPushTokenOwner);
  await keyValue
    .setItem(keyPushTokenOwner, account)
    .catch((error: unknown) => console.warn('Owner of the push token not stored:', describeError(error)));
};

const deleteToken = async (): Promise<void> => {
  await keyValue.removeItem(keyFcmToken);
  await pushMessaging.deleteToken();
  await noteOwner(nobody);
  console.debug('FCM Token successfully deleted from app');
};

/** A late deletion would take the token of the next account. */
const inTurn = takeTurns();

export const giveUpPushToken = (): Promise<void> => inTurn(deleteToken);

/** Whoever was in when the phone began to take such notes is taken for its owner: he may want pushes of several places. */
export const adoptPushToken = (account: string): Promise<void> =>
  inTurn(async () => {
    if ((await keyValue.getItem(keyPushTokenOwner)) === null) await noteOwner(account);
  });

/** Fails for as long as the phone can't part with the token of another account, and must then be asked again. */
export const claimPushToken = (account: string): Promise<void> =>
  inTurn(async () => {
    const present = await readOwner();
    if (present === account) return;
    if (present !== nobody) await deleteToken();
    await noteOwner(account);
  });
