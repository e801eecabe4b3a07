// Keeps a sensor's photos on the phone until the cloud can be reached, and lays them over the cloud's.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { files } from '@/core/phone/files';
import { holdMediaCache } from '@/core/documents/files';
import { createSyncPhotosDeviceDirectory, getPhotoPath } from '@/framework/offline/photoFolder';
import { deletePhotos, insertDevicePhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { getCurrentPhotoDetails, type PhotoChange, photoChanges, type PhotosData, withPhoto } from './photoSet';
import { dBTypeToPhotoTypeWithIndex, photoTypeToDBType, type PhotoTypeWithIndex } from './photoTypes';

type SavedPhotos = Pick<UploadOfflinePhotosProps, 'dbPhotoTypeWithURI'> &
  Partial<Pick<UploadOfflinePhotosProps, 'dbPhotoTypeWithStatus' | 'dbPhotoTypeWithFailureRetryCount'>>;

const withoutScheme = (uri: string) => uri.replace(/^file:\/\//, '');

const findSaved = async (saved: SavedPhotos, dbType: string): Promise<PhotoChange | undefined> => {
  const status = saved.dbPhotoTypeWithStatus?.[dbType];
  const path = withoutScheme(saved.dbPhotoTypeWithURI[dbType] ?? '');
  if (status === 'COMPLETED' || !(await files.exists(path))) return undefined;
  const photoDetails = {
    locallySelectedUri: await files.viewUri(path),
    dbPhotoStatus: status,
    dbPhotoRetryCount: saved.dbPhotoTypeWithFailureRetryCount?.[dbType],
  };
  return { photoTypeWithIndex: dBTypeToPhotoTypeWithIndex(dbType), photoDetails };
};

/** Every saved photo still to be sent takes its place and replaces what the cloud holds there. */
export const loadDBPhotosInPhotosData = async (photos: PhotosData, saved: SavedPhotos): Promise<PhotosData> => {
  const found = await Promise.all(Object.keys(saved.dbPhotoTypeWithURI).map(dbType => findSaved(saved, dbType)));
  return found.reduce<PhotosData>((set, change) => {
    if (!change) return set;
    const before = getCurrentPhotoDetails(set, change.photoTypeWithIndex);
    const photoDetails = { ...before, ...change.photoDetails, toBeDeletedImageName: before?.fetchedImageName };
    return withPhoto(set, { ...change, photoDetails });
  }, photos);
};

interface Picture {
  uri: string;
  dbType: string;
  path: string;
}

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

/** After a removal the photos behind it moved up: the last place must not send its one again. */
const clearLeftPlaces = async (pictures: readonly Picture[], deviceId: number | string, slug: string) => {
  const sources = new Set(await Promise.all(pictures.map(({ uri }) => addressOf(uri))));
  for (let place = 0; place < maxAdditionalPhotoCount; place += 1) {
    const dbType = photoTypeToDBType({ type: 'additional_photo', additionalPhotoIndex: place });
    const path = getPhotoPath(slug, deviceId, `${dbType}.jpg`);
    if (pictures.some(picture => picture.dbType === dbType) || !(await files.exists(path))) continue;
    if (sources.has(await addressOf(path))) await deletePhotos(deviceId, slug, dbType);
  }
};

const savePictures = async (pictures: readonly Picture[], deviceId: number | string, slug: string): Promise<void> => {
  // One by one: after a removal, waiting photos move up into each other's files.
  for (const picture of pictures) await copyPhotoInSlugDirectory(picture);
  await Promise.all(pictures.map(({ dbType, path }) => insertDevicePhotos(deviceId, slug, dbType, path)));
  await clearLeftPlaces(pictures, deviceId, slug);
  await removeSources(pictures);
};

/** Answers with the cloud's photos that were removed without a new one: these can't wait on the phone. */
export const saveOfflineModePhotosToDB = async (
  photos: PhotosData,
  deviceId: number | string,
  slug: string,
): Promise<{ photoNameList: string[]; photoTypeWithIndexList: PhotoTypeWithIndex[] }> => {
  const releaseCache = holdMediaCache();
  try {
    await createSyncPhotosDeviceDirectory(slug, deviceId);
    const changes = photoChanges(photos);
    const pictures = changes.flatMap(({ photoTypeWithIndex, photoDetails: { locallySelectedUri: uri } }) => {
      const dbType = photoTypeToDBType(photoTypeWithIndex);
      return uri ? [{ uri, dbType, path: getPhotoPath(slug, deviceId, `${dbType}.jpg`) }] : [];
    });
    await savePictures(pictures, deviceId, slug);
    const removed = changes.filter(
      ({ photoDetails }) => !photoDetails.locallySelectedUri && photoDetails.toBeDeletedImageName,
    );
    return {
      photoNameList: removed.map(({ photoDetails }) => photoDetails.toBeDeletedImageName!),
      photoTypeWithIndexList: removed.map(({ photoTypeWithIndex }) => photoTypeWithIndex),
    };
  } finally {
    releaseCache();
  }
};
