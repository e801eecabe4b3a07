// Where the captures of each account lie: in a file and a folder of its own.
import { OFFLINE_SYNC_PHOTOS_DIRECTORY } from '@/core/config/constants';
import { keyCapturesOwner } from '@/core/config/storageKeys';
import { readStoredUser } from '@/core/identity/getIsUserLoggedIn';
import { sha256Hex } from '@/core/identity/hash';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';

interface Place {
  fileName: string;
  folderName: string;
}

/** All accounts of a phone once shared these. They stay with whom they belonged to: nothing has to be moved. */
const first: Place = { fileName: 'veltrane_sync_photos_location.db', folderName: OFFLINE_SYNC_PHOTOS_DIRECTORY };

/** An id may hold what no file name can, or a mail address. */
const placeNamedAfter = (account: string): Place => {
  const name = sha256Hex(account).slice(0, 32);
  return { fileName: `captures_${name}.db`, folderName: `${OFFLINE_SYNC_PHOTOS_DIRECTORY}_${name}` };
};

const warn = (error: unknown) => console.warn('The owner of the first captures was not noted:', describeError(error));

/** Noted once and never changed. A full phone takes no note: then it holds for this run, and the next one tries again. */
const readFirstOwner = async (candidate: string): Promise<string> => {
  const noted = await keyValue.getItem(keyCapturesOwner);
  if (!noted) await keyValue.setItem(keyCapturesOwner, candidate).catch(warn);
  return noted || candidate;
};

let firstOwner: Promise<string> | undefined;

/** Without one, the candidate becomes it. */
export const ownerOfFirstPlace = (candidate: string): Promise<string> => {
  firstOwner ??= readFirstOwner(candidate).catch((error: unknown) => {
    firstOwner = undefined;
    throw error;
  });
  return firstOwner;
};

/** At each start: the session may have ended by now, and somebody else may be the first to come after an update. */
export const keepFirstOwner = async (): Promise<void> => {
  const user = await readStoredUser();
  if (user) await ownerOfFirstPlace(user);
};

export const placeOf = async (account: string): Promise<Place> =>
  (await ownerOfFirstPlace(account)) === account ? first : placeNamedAfter(account);
