// Keeps a sensor's photos on the phone until the cloud can be reached.
import { files } from '@/core/phone/files';
import { holdMediaCache } from '@/core/documents/files';
import { takeBoundTurns } from '@/framework/offline/account';
import { createSyncPhotosDeviceDirectory } from '@/framework/offline/photoFolder';
import { getPhotos, insertDevicePhotos, type StoreOptions } from '@/framework/offline/photos';
import { unsentPhotoStatuses } from '@/framework/offline/vocabulary';
import { type PhotoChange, photoChanges, type PhotosData } from './photoSet';
import { photoTypeToDBType } from './photoTypes';

export interface PhotoOwner {
  deviceId: number | string;
  slug: string;
}

interface Picture {
  uri: string;
  dbType: string;
  path: string;
  replaces: readonly string[];
}

/** Photos that are already stored keep their rows. New optional photos never take the row of one that still waits. */
const picturesIn = async (
  changes: readonly PhotoChange[],
  { slug, deviceId }: PhotoOwner,
  folder: string,
): Promise<Picture[]> => {
  const [waiting] = await getPhotos({ deviceId, slug, status: unsentPhotoStatuses });
  const taken = new Set([
    ...changes.map(({ photoDetails }) => photoDetails.dbPhotoType),
    ...Object.keys(waiting?.dbPhotoTypeWithStatus ?? {}),
  ]);
  let row = 0;
  const takeFreeRow = (): string => {
    const dbType = photoTypeToDBType({ type: 'additional_photo', additionalPhotoIndex: row++ });
    return taken.has(dbType) ? takeFreeRow() : dbType;
  };
  return changes.flatMap(({ photoTypeWithIndex: { type }, photoDetails }) => {
    const { locallySelectedUri: uri, dbPhotoType, toBeDeletedImageNames: replaces = [] } = photoDetails;
    if (!uri) return [];
    const dbType = dbPhotoType ?? (type === 'additional_photo' ? takeFreeRow() : type);
    return [{ uri, dbType, path: `${folder}/${dbType}.jpg`, replaces }];
  });
};

/**
 * Whether a picture is the stored one. Storing it again would lose how far its upload has come, and iPhones delete a
 * file that is copied onto itself. Their folder's name holds a blank: an address that is encoded twice equals none.
 */
export const isStoredAt = async (path: string, uri: string): Promise<boolean> =>
  (await files.exists(path)) && (await files.viewUri(path)) === (await files.viewUri(uri));

const withoutSaved = async (pictures: readonly Picture[]): Promise<Picture[]> => {
  const areSaved = await Promise.all(pictures.map(({ uri, path }) => isStoredAt(path, uri)));
  return pictures.filter((_, place) => !areSaved[place]);
};

/** One save after another: two at once would take the same free row. */
const inTurn = takeBoundTurns();

/** Stores the pictures that aren't yet, and answers with them and the keys of their rows. */
export const storePictures = (
  changes: readonly PhotoChange[],
  owner: PhotoOwner,
  options?: StoreOptions,
): Promise<(Picture & { key: number })[]> =>
  inTurn(async asOwner => {
    const { slug, deviceId } = owner;
    const folder = await createSyncPhotosDeviceDirectory(slug, deviceId);
    const pictures = await withoutSaved(await asOwner(() => picturesIn(changes, owner, folder)));
    await Promise.all(pictures.map(({ uri, path }) => files.copy(uri, path)));
    const rows = pictures.map(({ dbType: type, path, replaces }) => ({ type, path, replaces }));
    const keys = await asOwner(() => insertDevicePhotos(deviceId, slug, rows, options));
    return pictures.map((picture, place) => ({ ...picture, key: keys[place]! }));
  });

/**
 * Stores the photos on the phone. Returns the names of the cloud's photos that were removed without a new one: such a
 * removal can't wait on the phone.
 */
export const saveOfflineModePhotosToDB = async (
  photos: PhotosData,
  deviceId: number | string,
  slug: string,
  options?: StoreOptions,
): Promise<readonly string[]> => {
  const releaseCache = holdMediaCache();
  try {
    const pictures = await storePictures(photoChanges(photos), { slug, deviceId }, options);
    // Remove the originals last, so that a save that fails can be tried again.
    await Promise.allSettled(pictures.map(({ uri }) => files.remove(uri)));
    return photoChanges(photos).flatMap(({ photoDetails }) =>
      photoDetails.locallySelectedUri ? [] : (photoDetails.toBeDeletedImageNames ?? []),
    );
  } finally {
    releaseCache();
  }
};
