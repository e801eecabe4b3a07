import { listOf, recordOf, text } from '@/core/api/shape';
import { countAsGiven } from '../givenNames';
import type { DevicePhotoMeta } from '../replaceRequest';
import type { PhotosMetadataAnswer } from './actions';

const fields = { name: text, view: text, put_object_url: text, get_object_url: text };

/** The cloud's list of a sensor's photos; empty when it answers with something else. No new photo takes their names. */
export const readPhotosAnswer = (answer: unknown): PhotosMetadataAnswer => {
  const { device_photos_meta: list } = recordOf<{ device_photos_meta?: unknown }>(answer, {});
  const photos = listOf<DevicePhotoMeta>(list, fields);
  countAsGiven(photos.map(({ name }) => name));
  return { device_photos_meta: photos };
};
