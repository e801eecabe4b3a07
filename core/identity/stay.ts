// An account's stay on this phone begins cleanly. Its end often comes where nothing can clean up: while the app is closed,
// without network, or in the midst of a slow log-out.
import { withTimeLimit } from '@/core/api/timeLimit';
import { dropOpeningPress } from '@/core/channels/openingPress';
import { adoptPushToken, claimPushToken } from '@/core/channels/pushToken/tokenOwner';
import { keyLastAccount, keysToClearOnLogout } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { notifications } from '@/core/phone/notifications';
import { hasEnded, noteEndedSession, revokeEndedSessions } from './endedSessions';
import { closeHostedSession } from './hostedSession';
import { forgetStoredSession, lastUser, readStoredSession, storeSession } from './storedSession';
import { usernameOf } from './tokens';
import type { IdentitySession } from './types';
import { VTAWSStorage } from './VTAWSStorage';

/** What hasn't answered by then goes on while the user is in: each part remembers for itself that it is undone. */
const longestWaitMs = 5000;

const warn = (what: string) => (error: unknown) => console.warn(what, describeError(error));

export const forgetPreferences = async (): Promise<void> => {
  keysToClearOnLogout.forEach(key => sessionStore.removeItem(key));
  await keyValue.multiRemove(keysToClearOnLogout).catch(warn('Preferences not cleared:'));
};

const noteAccount = (account: string): Promise<void> =>
  keyValue.setItem(keyLastAccount, account).catch(warn('Account not noted:'));

const forgetLastAccount = async (): Promise<void> => {
  dropOpeningPress();
  await keyValue.removeItem(keyLastAccount).catch(warn('Account not forgotten:'));
  await Promise.all([forgetPreferences(), notifications.removeShown().catch(warn('Old notices stay:'))]);
};

const endFormerStay = (account: string): Promise<unknown> =>
  Promise.all([
    claimPushToken(account).catch(warn('The phone keeps its push token for now:')),
    closeHostedSession(account).catch(warn('The hosted session stays open:')),
    revokeEndedSessions().catch(warn('Ended sessions are not revoked yet:')),
  ]);

/** The only way to a new session: once this is done, its user counts as logged in. */
export const beginStay = async (session: IdentitySession): Promise<void> => {
  const account = usernameOf(session);
  const last = await keyValue.getItem(keyLastAccount).catch(() => null);
  if (last !== account) {
    await forgetLastAccount();
    await noteAccount(account);
  }
  const former = readStoredSession()?.session.refreshToken.token;
  if (former !== session.refreshToken.token) noteEndedSession(former);
  storeSession(session);
  await withTimeLimit(() => endFormerStay(account), longestWaitMs).catch(warn('Some of the last stay is left:'));
};

/** At each start: goes on with the stored session, unless its user had logged out of it. */
export const resumeStay = async (): Promise<void> => {
  await VTAWSStorage.sync().catch(() => undefined);
  const token = readStoredSession()?.session.refreshToken.token;
  if (token && hasEnded(token)) forgetStoredSession();
  const account = lastUser();
  if (!account) return;
  await noteAccount(account);
  await adoptPushToken(account).catch(warn('Nobody owns the push token:'));
};
