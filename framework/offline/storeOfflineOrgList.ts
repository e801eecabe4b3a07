// Field work without network needs to know the user's organisations.
import { keyOfflineOrgList } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { bindAccount } from './account';
import { noteOrganisations } from './organisations';
import { createSyncPhotosDirectory, createSyncPhotosOrgDirectory } from './photoFolder';

const onlyForTheOnlineList = new Set([
  'is_invited',
  'suborgs',
  'org_type',
  'country_code',
  'invite_accepted',
  'last_switched_to',
  'index',
  'invalid',
]);

const trimmed = (org: object) =>
  Object.fromEntries(Object.entries(org).filter(([name]) => !onlyForTheOnlineList.has(name)));

const makePhotoFolders = async (slugs: readonly string[]) => {
  const asOwner = bindAccount();
  await createSyncPhotosDirectory();
  await Promise.all(slugs.map(slug => asOwner(() => createSyncPhotosOrgDirectory(slug))));
};

/** Nobody waits for it: the next load of the list tries again. */
export const storeOfflineOrgList = (orgList: Parameters<typeof noteOrganisations>[0]): void => {
  noteOrganisations(orgList);
  const warn = (error: unknown) => console.warn('Error in storing offline org list: ', describeError(error));
  console.debug('Offline org list to be stored: ', orgList.length);
  makePhotoFolders(orgList.map(({ slug }) => slug)).catch(warn);
  keyValue
    .setItem(keyOfflineOrgList, JSON.stringify(orgList.map(trimmed)))
    .then(() => console.debug('Offline Org List synced'), warn);
};
