// What is to be uploaded for a sensor, and which of the cloud's photos go for it.
import dayjs from 'dayjs';
import { takeName } from './givenNames';
import { cloudNamesOf, type PhotoChange, type PhotosData, photoChanges } from './photoSet';
import type { PhotoType, PhotoTypeWithIndex } from './photoTypes';

/** An entry of the cloud's list of photos. */
export interface DevicePhotoMeta {
  name: string;
  view: PhotoType;
  index?: number;
  content_type?: 'image/jpeg';
  resolution?: 'HxV';
  put_object_url?: string;
  get_object_url?: string;
}

export interface PhotoUpload {
  photoTypeWithIndex: PhotoTypeWithIndex;
  uri: string;
  meta: DevicePhotoMeta;
  /** The cloud's photos that go as soon as this one is there, by their names. */
  replaces: readonly string[];
  /** The row that keeps it on the phone, and the place it has there. */
  dbPhotoKey?: number;
  dbPhotoType?: string;
}

export interface UploadDeletePhotoData {
  uploads: readonly PhotoUpload[];
  /** Names of photos that were removed without a new one. */
  deletions: readonly string[];
}

interface PhotoOwner {
  /** Sensors without a unit have none, and neither have those whose record could not be read. */
  serialNumber?: string;
  slug: string;
  deviceId: number | string;
}

/**
 * The cloud replaces a photo by one of the same name, and names only differ by the second. Optional photos of one
 * request add their place to the time; a name that was already given moves on to the next free second.
 */
export const getImageName = (
  { type, additionalPhotoIndex = 0 }: PhotoTypeWithIndex,
  { serialNumber, slug, deviceId }: PhotoOwner,
): string => {
  for (let seconds = additionalPhotoIndex; ; seconds += 1) {
    const time = dayjs().add(seconds, 'second').format('MMM DD,YYYY hh:mm:ss A');
    const name = `${serialNumber || 'unknown'}-${slug}-${deviceId}-${time}-${type}.jpeg`;
    if (takeName(name)) return name;
  }
};

const toUpload = ({ photoTypeWithIndex, photoDetails }: PhotoChange, uri: string, owner: PhotoOwner): PhotoUpload => ({
  photoTypeWithIndex,
  uri,
  meta: {
    name: getImageName(photoTypeWithIndex, owner),
    index: photoTypeWithIndex.additionalPhotoIndex ?? 0,
    view: photoTypeWithIndex.type,
    content_type: 'image/jpeg',
    resolution: 'HxV',
  },
  replaces: cloudNamesOf(photoDetails),
  dbPhotoKey: photoDetails.dbPhotoKey,
  dbPhotoType: photoDetails.dbPhotoType,
});

export const requestFor = (changes: readonly PhotoChange[], owner: PhotoOwner): UploadDeletePhotoData => ({
  uploads: changes.flatMap(change => {
    const { locallySelectedUri: uri } = change.photoDetails;
    return uri ? [toUpload(change, uri, owner)] : [];
  }),
  deletions: changes.flatMap(({ photoDetails }) =>
    photoDetails.locallySelectedUri ? [] : (photoDetails.toBeDeletedImageNames ?? []),
  ),
});

export const getUploadDeletePhotoData = (photos: PhotosData, owner: PhotoOwner): UploadDeletePhotoData =>
  requestFor(photoChanges(photos), owner);
