// Photos of a sensor that is being attached or replaced are written down as they are taken: the session, the app or the
// phone may end before the set-up does.
import { holdMediaCache } from '@/core/documents/files';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { takeBoundTurns } from '@/framework/offline/account';
import { insertDevice, unknownSerialNumber } from '@/framework/offline/devices';
import { findWaitingFolder } from '@/framework/offline/photoFolder';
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
const turns = takeBoundTurns();
const inTurn: typeof turns = work => turns(work).finally(holdMediaCache());

const isOf =
  ({ deviceId, slug }: PhotoOwner) =>
  (row: PhotoOwner) =>
    row.slug === slug && Number(row.deviceId) === Number(deviceId);

const copyPicture = async ({ photoTypeWithIndex, photoDetails }: PhotoChange, { deviceId, slug }: PhotoOwner) => {
  const { locallySelectedUri: uri, toBeDeletedImageNames: replaces = [], dbPhotoType } = photoDetails;
  const type = photoTypeToDBType(photoTypeWithIndex);
  const [folder, taken] = await Promise.all([findWaitingFolder(slug, deviceId), takenPhotoPath(slug, deviceId, type)]);
  if (!uri || (await isStoredAt(`${folder}/${dbPhotoType ?? type}.jpg`, uri))) return [];
  await files.copy(uri, taken);
  return [{ type, dbPhotoType, replaces }];
};

export const keepTakenPhotos = (photos: PhotosData, owner: PhotoOwner): Promise<void> =>
  inTurn(async asOwner => {
    const copied = (await Promise.all(photoChanges(photos).map(change => copyPicture(change, owner)))).flat();
    if (copied.length > 0 || !(await asOwner(() => hasSetAside(owner))))
      await asOwner(() => noteTakenPhotos(owner.deviceId, owner.slug, copied));
  }).catch((error: unknown) => VTBugsnag.notify('Photos could not be written down as they were taken', error));

/** They stay set aside under another name: photos that are taken now would take their places. */
export const moveSetAside = ({ photosData, ...from }: LeftPhotos, to: PhotoOwner): Promise<void> =>
  inTurn(async asOwner => {
    const copied = await Promise.all(photoChanges(photosData).map(change => copyPicture(change, to)));
    const setAside = copied.flat().map(photo => ({ ...photo, isSetAside: true }));
    await asOwner(() => noteTakenPhotos(to.deviceId, to.slug, setAside));
    await asOwner(() => forgetTakenPhotos(from.deviceId, from.slug));
  });

/** The installer doesn't want them any more. */
export const giveUpTakenPhotos = ({ deviceId, slug }: PhotoOwner): Promise<void> =>
  inTurn(() => forgetTakenPhotos(deviceId, slug)).catch((error: unknown) =>
    VTBugsnag.notify('Photos that were given up are still on the phone', error),
  );

/** The installer has gone back, and finds them again when he opens the same sensor. */
export const setAsideTakenPhotos = ({ deviceId, slug }: PhotoOwner): Promise<void> =>
  inTurn(async asOwner => {
    const noted = (await readTakenPhotos()).find(isOf({ deviceId, slug }))?.photos ?? [];
    const setAside = noted.map(photo => ({ ...photo, isSetAside: true }));
    await asOwner(() =>
      noted.length > 0 ? noteTakenPhotos(deviceId, slug, setAside) : forgetTakenPhotos(deviceId, slug),
    );
  }).catch((error: unknown) => VTBugsnag.notify('Photos that were left may be sent by themselves', error));

/** From now on they wait for their upload. Answers like `saveOfflineModePhotosToDB`. */
export const handOverPhotos = (photos: PhotosData, { deviceId, slug }: PhotoOwner): Promise<readonly string[]> =>
  inTurn(async asOwner => {
    // If the set-up was left early, the sensor isn't stored yet, and its serial number may be unknown.
    await insertDevice(deviceId, unknownSerialNumber, '', slug, 'HIGH');
    const areHandedOver = !(await asOwner(() => hasSetAside({ deviceId, slug })));
    const save = () => saveOfflineModePhotosToDB(photos, deviceId, slug, { areHandedOver });
    const removedNames = await asOwner(save);
    if (areHandedOver) await asOwner(() => forgetTakenPhotos(deviceId, slug));
    return removedNames;
  });

const toPhotosData = async (taken: readonly TakenPhoto[], { deviceId, slug }: PhotoOwner): Promise<PhotosData> => {
  const paths = await Promise.all(taken.map(({ type }) => takenPhotoPath(slug, deviceId, type)));
  return taken.reduce<PhotosData>((photos, { type, dbPhotoType, replaces }, place) => {
    const photoDetails = { locallySelectedUri: paths[place], dbPhotoType, toBeDeletedImageNames: replaces };
    const { type: kind } = dBTypeToPhotoTypeWithIndex(type);
    // Optional ones follow each other: the cloud's, which stood before them, may have filled all places.
    const additionalPhotoIndex = kind === 'additional_photo' ? photos.additional_photo.length : undefined;
    return withPhoto(photos, { photoTypeWithIndex: { type: kind, additionalPhotoIndex }, photoDetails });
  }, getInitialPhotoData());
};

export type LeftPhotos = PhotoOwner & { photosData: PhotosData };

type Row = PhotoOwner & { photos: readonly TakenPhoto[] };

const readLeft = (isWanted: (row: Row) => boolean): Promise<LeftPhotos[]> =>
  inTurn(async asOwner => {
    const left = (await readTakenPhotos()).filter(isWanted);
    const load = async ({ photos, ...owner }: (typeof left)[number]) => {
      const photosData = await asOwner(() => toPhotosData(photos, owner));
      return { ...owner, photosData };
    };
    return Promise.all(left.map(load));
  });

const isSetAside = ({ photos }: Row) => photos.some(photo => photo.isSetAside);

/** On a full phone they still lie in the places of new photos, and give way only to those. */
const hasSetAside = async (owner: PhotoOwner) =>
  (await readTakenPhotos()).some(row => isOf(owner)(row) && isSetAside(row));

/** Those of screens that ended with their app or their session. */
export const readLeftPhotos = () => readLeft(row => row.slug !== sensorUnknown && !isSetAside(row));

/**
 * Also if they were taken under the name of another organisation, which the sensor may have left since. First come those
 * whose places its next photos would take.
 */
export const readSetAside = async ({ deviceId, slug }: PhotoOwner): Promise<LeftPhotos[]> => {
  const isOurs = (row: Row) => isOf({ deviceId, slug: row.slug })(row) && row.slug !== sensorUnknown && isSetAside(row);
  const left = await readLeft(isOurs);
  return [...left.filter(row => row.slug === slug), ...left.filter(row => row.slug !== slug)];
};

/** The same, but of sensors that nobody knows, the newest first. */
export const readLeftVisits = async () =>
  (await readLeft(({ slug, photos }) => slug === sensorUnknown && photos.length > 0)).sort(
    (a, b) => Number(b.deviceId) - Number(a.deviceId),
  );
