// Whose captures wait on this phone. A session that ends elsewhere leaves them here, and somebody else may sign in next.
import { keyCapturesOwner } from '@/core/config/storageKeys';
import { lastUser } from '@/core/identity/storedSession';
import { keyValue } from '@/core/phone/keyValue';
import { clearAllOfflineDataTables, readWaitingCaptures } from '@/framework/offline/cleanup';

const noteOwner = (): Promise<void> => keyValue.setItem(keyCapturesOwner, lastUser() ?? '');

/** False while those of another account wait: the signed-in one must neither send nor delete them unasked. */
export const claimCaptures = async (): Promise<boolean> => {
  const owner = await keyValue.getItem(keyCapturesOwner);
  if (owner && owner !== lastUser()) {
    const { hasPhotos, hasOthers } = await readWaitingCaptures();
    if (hasPhotos || hasOthers) return false;
  }
  await noteOwner();
  return true;
};

export const replaceCaptures = async (): Promise<void> => {
  await clearAllOfflineDataTables();
  await noteOwner();
};
