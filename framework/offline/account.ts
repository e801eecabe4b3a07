// Whose captures are meant: those of the account that is signed in. Nobody reads, sends or deletes another one's.
import { isConfigured } from '@/core/identity/configuration';
import { readStoredUser } from '@/core/identity/getIsUserLoggedIn';
import { lastUser } from '@/core/identity/storedSession';
import { takeTurns } from '@/core/phone/turns';

/** What is saved as a session ends still belongs to its user. */
let latest: string | undefined;

/** Set only while a step of an account's work is called. */
let bound: Promise<string> | undefined;

/** Without network, field work may begin before the session is read. */
const readAccount = async (): Promise<string> => {
  const user = await readStoredUser();
  if (!user) throw new Error('Nobody has signed in to keep captures for');
  return user;
};

/** The user's id in the pool. */
export const ownAccount = (): Promise<string> => {
  if (bound) return bound;
  latest = (isConfigured() ? lastUser() : undefined) ?? latest;
  return latest === undefined ? readAccount() : Promise.resolve(latest);
};

type AsOwner = <T>(step: () => T) => T;

/**
 * For work of several steps: call it at the beginning and each later step through its answer. The step then still belongs
 * to the account that began the work, though somebody else may have signed in.
 */
export const bindAccount = (): AsOwner => {
  const account = ownAccount();
  // The first step says so.
  account.catch(() => undefined);
  return step => {
    const outer = bound;
    bound = account;
    try {
      return step();
    } finally {
      bound = outer;
    }
  };
};

/** Like `takeTurns`, for work that is bound to the account of whoever hands it in. */
export const takeBoundTurns = (): (<T>(work: (asOwner: AsOwner) => Promise<T>) => Promise<T>) => {
  const inTurn = takeTurns();
  return work => {
    const asOwner = bindAccount();
    return inTurn(() => asOwner(() => work(asOwner)));
  };
};
