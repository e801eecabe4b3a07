// Photos of a sensor that is being attached or replaced are written down as they are taken: the session, the app or the
// phone may end before the set-up does.
import { holdMediaCache } from '@/core/documents/files';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { takeTurns } from '@/core/phone/turns';
import { insertDevice } from '@/framework/offline/devices';
import { getPhotoPath } from '@/framework/offline/photoFolder';
import {
  forgetTakenPhotos,
  noteTakenPhotos,
  readTakenPhotos,
  sensorUnknown,
  type TakenPhoto,
  takenPhotoPath,
} from '@/framework/offline/takenPhotos';
import { isStoredAt, type PhotoOwner, saveOfflineModePhotosToDB } from './offlinePhotos';
import { getInitialPhotoData, type PhotoChange, photoChanges, type PhotosData, withPhoto } from './photoSet';
import { dBTypeToPhotoTypeWithIndex, photoTypeToDBType } from './photoTypes';

/** What is noted, handed over and given up follows each other, whoever asks. */
const turns = takeTurns();
const inTurn = <T>(work: () => Promise<T>): Promise<T> => turns(work).finally(holdMediaCache());

const copyPicture = async ({ photoTypeWithIndex, photoDetails }: PhotoChange, { deviceId, slug }: PhotoOwner) => {
  const { locallySelectedUri: uri, toBeDeletedImageNames: replaces = [], dbPhotoType } = photoDetails;
  const type = photoTypeToDBType(photoTypeWithIndex);
  if (!uri || (await isStoredAt(getPhotoPath(slug, deviceId, `${dbPhotoType ?? type}.jpg`), uri))) return [];
  await files.copy(uri, takenPhotoPath(slug, deviceId, type));
  return [{ type, dbPhotoType, replaces }];
};

export const keepTakenPhotos = (photos: PhotosData, owner: PhotoOwner): Promise<void> =>
  inTurn(async () => {
    const copied = await Promise.all(photoChanges(photos).map(change => copyPicture(change, owner)));
    await noteTakenPhotos(owner.deviceId, owner.slug, copied.flat());
  }).catch((error: unknown) => VTBugsnag.notify('Photos could not be written down as they were taken', error));

/** The installer doesn't want them any more. */
export const giveUpTakenPhotos = ({ deviceId, slug }: PhotoOwner): Promise<void> =>
  inTurn(() => forgetTakenPhotos(deviceId, slug)).catch((error: unknown) =>
    VTBugsnag.notify('Photos that were given up are still on the phone', error),
  );

/** From now on they wait for their upload. Answers like `saveOfflineModePhotosToDB`. */
export const handOverPhotos = (photos: PhotosData, { deviceId, slug }: PhotoOwner): Promise<readonly string[]> =>
  inTurn(async () => {
    // If the set-up was left early, the sensor isn't stored yet, and its serial number may be unknown.
    await insertDevice(deviceId, 'unknown', '', slug, 'HIGH');
    const removedNames = await saveOfflineModePhotosToDB(photos, deviceId, slug, { areHandedOver: true });
    await forgetTakenPhotos(deviceId, slug);
    return removedNames;
  });

const toPhotosData = (taken: readonly TakenPhoto[], { deviceId, slug }: PhotoOwner): PhotosData =>
  taken.reduce<PhotosData>((photos, { type, dbPhotoType, replaces }) => {
    const locallySelectedUri = takenPhotoPath(slug, deviceId, type);
    const photoDetails = { locallySelectedUri, dbPhotoType, toBeDeletedImageNames: replaces };
    return withPhoto(photos, { photoTypeWithIndex: dBTypeToPhotoTypeWithIndex(type), photoDetails });
  }, getInitialPhotoData());

export type LeftPhotos = PhotoOwner & { photosData: PhotosData };

const readLeft = (isWanted: (owner: PhotoOwner) => boolean): Promise<LeftPhotos[]> =>
  inTurn(async () =>
    (await readTakenPhotos())
      .filter(isWanted)
      .map(({ photos, ...owner }) => ({ ...owner, photosData: toPhotosData(photos, owner) })),
  );

/** Those of screens that ended with their app or their session. */
export const readLeftPhotos = () => readLeft(({ slug }) => slug !== sensorUnknown);

/** The same, but of sensors that nobody knows, the newest first. */
export const readLeftVisits = async () =>
  (await readLeft(({ slug }) => slug === sensorUnknown)).sort((a, b) => Number(b.deviceId) - Number(a.deviceId));
