// What an account may know of the others on its phone: whether anything of theirs waits.
import { keyCapturesWaitPrefix as prefix } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { ownAccount } from './account';
import { databaseOf } from './database';
import { ownerOfFirstPlace } from './places';

/** Earlier versions of the app noted nothing. Opening the file, once, does. */
const noteOfEarlierVersions = async (own: string): Promise<void> => {
  const owner = await ownerOfFirstPlace(own);
  if (owner !== own && (await keyValue.getItem(prefix + owner)) === null) await databaseOf(owner);
};

export const doOthersWait = async (): Promise<boolean> => {
  const own = await ownAccount();
  await noteOfEarlierVersions(own);
  const keys = (await keyValue.getAllKeys()).filter(key => key.startsWith(prefix) && key !== prefix + own);
  const notes = await Promise.all(keys.map(key => keyValue.getItem(key)));
  return notes.includes('true');
};
