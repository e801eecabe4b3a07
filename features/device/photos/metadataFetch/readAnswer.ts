import { key, listOf, recordOf, text } from '@/core/api/shape';
import { countAsGiven } from '../givenNames';
import type { DevicePhotoMeta } from '../replaceRequest';
import type { PhotosMetadataAnswer } from './actions';

const announced = { name: text, view: text, put_object_url: text, get_object_url: text };
/** By its name a photo is replaced and removed. Answers to new ones may leave it out. */
const stored = { ...announced, name: key(text) };

/** The cloud's list of a sensor's photos; empty when it answers with something else. No new photo takes their names. */
export const readPhotosAnswer = (answer: unknown, isStored = false): PhotosMetadataAnswer => {
  const { device_photos_meta: list } = recordOf<{ device_photos_meta?: unknown }>(answer, {});
  const photos = listOf<DevicePhotoMeta>(list, isStored ? stored : announced);
  countAsGiven(photos.map(({ name }) => name));
  return { device_photos_meta: photos };
};
