// Lays the photos that wait on the phone over the cloud's.
import { maxAdditionalPhotoCount } from '@/core/config/constants';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { getPhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { countStoredNames } from './givenNames';
import { cloudNamesOf, getCurrentPhotoDetails, type PhotoDetails, type PhotosData, withPhoto } from './photoSet';
import { dBTypeToPhotoTypeWithIndex } from './photoTypes';

const withoutScheme = (uri: string) => uri.replace(/^file:\/\//, '');

type SavedPhoto = PhotoDetails & { dbPhotoType: string };

const hasArrived = (status?: string) => status === 'COMPLETED' || status === 'ARRIVED';

/** Nothing for a photo that has arrived, or whose file is gone. */
const findSaved = async (saved: UploadOfflinePhotosProps, dbPhotoType: string): Promise<SavedPhoto[]> => {
  const dbPhotoStatus = saved.dbPhotoTypeWithStatus[dbPhotoType];
  const path = withoutScheme(saved.dbPhotoTypeWithURI[dbPhotoType] ?? '');
  if (hasArrived(dbPhotoStatus) || !(await files.exists(path))) return [];
  const photo = {
    locallySelectedUri: await files.viewUri(path),
    toBeDeletedImageNames: saved.dbPhotoTypeWithPredecessors[dbPhotoType],
    dbPhotoKey: saved.dbPhotoTypeWithKey[dbPhotoType],
    dbPhotoType,
    dbPhotoStatus,
    dbPhotoRetryCount: saved.dbPhotoTypeWithFailureRetryCount[dbPhotoType],
  };
  return [photo];
};

/**
 * Shows the saved photo in place of the cloud's. The cloud's stays in the record, and shows again if the saved one is
 * discarded.
 */
const over = (inCloud: PhotoDetails | undefined, photo: SavedPhoto): PhotoDetails => ({
  ...inCloud,
  ...photo,
  toBeDeletedImageNames: cloudNamesOf({ ...photo, fetchedImageName: inCloud?.fetchedImageName }),
});

/**
 * Waiting photos come first, as they will in the cloud, and all of them: two visits without network may leave more than
 * fit. They hide those of the cloud's photos that they replace.
 */
const withOptional = (inCloud: readonly PhotoDetails[], waiting: readonly SavedPhoto[]): PhotoDetails[] => {
  const goesFor = (photo: PhotoDetails) => (candidate: PhotoDetails) =>
    cloudNamesOf(photo).some(name => name === candidate.fetchedImageName);
  const others = inCloud.filter(candidate => !waiting.some(photo => goesFor(photo)(candidate)));
  const photos = waiting.map(photo => over(inCloud.find(goesFor(photo)), photo));
  return [...photos, ...others.slice(0, Math.max(0, maxAdditionalPhotoCount - photos.length))];
};

/** The cloud's photos but for those that are about to go, since others have taken their place. */
const withoutReplaced = ({ additional_photo }: PhotosData, saved: UploadOfflinePhotosProps): PhotoDetails[] => {
  const { dbPhotoTypeWithStatus: statuses, dbPhotoTypeWithPredecessors: predecessors } = saved;
  const leaving = Object.keys(statuses).flatMap(type => (statuses[type] === 'ARRIVED' && predecessors[type]) || []);
  return additional_photo.filter(({ fetchedImageName = '' }) => !leaving.includes(fetchedImageName));
};

/** With every saved photo that is still to be sent. */
export const loadDBPhotosInPhotosData = async (
  photos: PhotosData,
  saved: UploadOfflinePhotosProps,
): Promise<PhotosData> => {
  const types = Object.keys(saved.dbPhotoTypeWithURI);
  const found = (await Promise.all(types.map(dbType => findSaved(saved, dbType)))).flat();
  const placed = found.map(photo => ({ photo, place: dBTypeToPhotoTypeWithIndex(photo.dbPhotoType) }));
  const optional = placed.filter(({ place }) => place.type === 'additional_photo').map(({ photo }) => photo);
  return placed
    .filter(({ place }) => place.type !== 'additional_photo')
    .reduce<PhotosData>(
      (set, { photo, place }) =>
        withPhoto(set, { photoTypeWithIndex: place, photoDetails: over(getCurrentPhotoDetails(set, place), photo) }),
      { ...photos, additional_photo: withOptional(withoutReplaced(photos, saved), optional) },
    );
};

/** Adds the photos that are saved on the phone, and tells whether there are any. */
export const addSavedPhotos = async (
  photos: PhotosData,
  slug: string,
  deviceId: number | string,
): Promise<{ photos: PhotosData; hasSaved: boolean }> => {
  try {
    const [[saved]] = await Promise.all([getPhotos({ slug, deviceId }), countStoredNames()]);
    if (!saved) return { photos, hasSaved: false };
    const withSaved = await loadDBPhotosInPhotosData(photos, saved);
    return { photos: withSaved, hasSaved: true };
  } catch (error) {
    VTBugsnag.notify('get local image data from DB, error: ', error);
    return { photos, hasSaved: false };
  }
};
