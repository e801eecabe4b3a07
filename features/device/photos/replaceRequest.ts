// What is to be uploaded for a sensor, and which of the cloud's photos go for it.
import dayjs from 'dayjs';
import { type PhotoChange, type PhotosData, photoChanges } from './photoSet';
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
}

export interface PhotoDeletion {
  photoTypeWithIndex: PhotoTypeWithIndex;
  name: string;
}

export interface UploadDeletePhotoData {
  uploads: readonly PhotoUpload[];
  deletions: readonly PhotoDeletion[];
}

export interface PhotoOwner {
  serialNumber: string;
  slug: string;
  deviceId: number | string;
}

const givenNames = new Set<string>();

/**
 * Optional photos of one request differ only by the seconds that their places add. A photo sent a moment later
 * could get the name of another one, and take its place in the cloud: it moves on to the next free second.
 */
export const getImageName = (
  { type, additionalPhotoIndex = 0 }: PhotoTypeWithIndex,
  { serialNumber, slug, deviceId }: PhotoOwner,
): string => {
  for (let seconds = additionalPhotoIndex; ; seconds += 1) {
    const time = dayjs().add(seconds, 'second').format('MMM DD,YYYY hh:mm:ss A');
    const name = `${serialNumber}-${slug}-${deviceId}-${time}-${type}.jpeg`;
    if (givenNames.has(name)) continue;
    givenNames.add(name);
    return name;
  }
};

const toUpload = (photoTypeWithIndex: PhotoTypeWithIndex, uri: string, owner: PhotoOwner): PhotoUpload => ({
  photoTypeWithIndex,
  uri,
  meta: {
    name: getImageName(photoTypeWithIndex, owner),
    index: photoTypeWithIndex.additionalPhotoIndex ?? 0,
    view: photoTypeWithIndex.type,
    content_type: 'image/jpeg',
    resolution: 'HxV',
  },
});

export const requestFor = (changes: readonly PhotoChange[], owner: PhotoOwner): UploadDeletePhotoData => ({
  uploads: changes.flatMap(({ photoTypeWithIndex, photoDetails: { locallySelectedUri } }) =>
    locallySelectedUri ? [toUpload(photoTypeWithIndex, locallySelectedUri, owner)] : [],
  ),
  deletions: changes.flatMap(({ photoTypeWithIndex, photoDetails: { toBeDeletedImageName: name } }) =>
    name ? [{ photoTypeWithIndex, name }] : [],
  ),
});

export const getUploadDeletePhotoData = (photos: PhotosData, owner: PhotoOwner): UploadDeletePhotoData =>
  requestFor(photoChanges(photos), owner);
