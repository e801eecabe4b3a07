// Keeps a sensor's photos on the phone until the cloud can be reached.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { files } from '@/core/phone/files';
import { holdMediaCache } from '@/core/documents/files';
import { createSyncPhotosDeviceDirectory, getPhotoPath } from '@/framework/offline/photoFolder';
import { insertDevicePhotos } from '@/framework/offline/photos';
import { photoChanges, type PhotosData } from './photoSet';
import { photoTypeToDBType } from './photoTypes';
import { withoutScheme } from './savedPhotos';

interface Picture {
  uri: string;
  dbType: string;
  path: string;
  replaces: readonly string[];
}

/** Photos that wait already keep their rows; new optional ones take those that are left. */
const picturesIn = (photos: PhotosData, slug: string, deviceId: number | string): Picture[] => {
  const changes = photoChanges(photos);
  const taken = new Set(changes.map(({ photoDetails }) => photoDetails.dbPhotoType));
  const free = Array.from({ length: maxAdditionalPhotoCount }, (_, additionalPhotoIndex) =>
    photoTypeToDBType({ type: 'additional_photo', additionalPhotoIndex }),
  ).filter(dbType => !taken.has(dbType));
  return changes.flatMap(({ photoTypeWithIndex: { type }, photoDetails }) => {
    const { locallySelectedUri: uri, dbPhotoType, toBeDeletedImageNames: replaces = [] } = photoDetails;
    if (!uri) return [];
    const dbType = dbPhotoType ?? (type === 'additional_photo' ? free.shift()! : type);
    return [{ uri, dbType, path: getPhotoPath(slug, deviceId, `${dbType}.jpg`), replaces }];
  });
};

const addressOf = (uri: string): Promise<string> => files.viewUri(withoutScheme(uri));

const copyPhotoInSlugDirectory = async ({ uri, path }: Picture): Promise<void> => {
  // A photo that waits already stands in the set like a new one.
  const isSaved = (await files.exists(path)) && (await addressOf(path)) === (await addressOf(uri));
  if (!isSaved) await files.copy(uri, path);
};

/** The picked files go last: a save that fails can be tried again. */
const removeSources = async (pictures: readonly Picture[]): Promise<void> => {
  const saved = new Set(await Promise.all(pictures.map(({ path }) => addressOf(path))));
  await Promise.allSettled(
    pictures.map(async ({ uri }) => {
      if (!saved.has(await addressOf(uri))) await files.remove(uri);
    }),
  );
};

/** Answers with the names of the cloud's photos that were removed without a new one: these can't wait on the phone. */
export const saveOfflineModePhotosToDB = async (
  photos: PhotosData,
  deviceId: number | string,
  slug: string,
): Promise<readonly string[]> => {
  const releaseCache = holdMediaCache();
  try {
    await createSyncPhotosDeviceDirectory(slug, deviceId);
    const pictures = picturesIn(photos, slug, deviceId);
    await Promise.all(pictures.map(copyPhotoInSlugDirectory));
    await Promise.all(
      pictures.map(({ dbType, path, replaces }) => insertDevicePhotos(deviceId, slug, dbType, path, replaces)),
    );
    await removeSources(pictures);
    return photoChanges(photos).flatMap(({ photoDetails }) =>
      photoDetails.locallySelectedUri ? [] : (photoDetails.toBeDeletedImageNames ?? []),
    );
  } finally {
    releaseCache();
  }
};
