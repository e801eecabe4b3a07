import { listOf, recordOf, text } from '@/core/api/shape';
import type { DevicePhotoMeta } from '../replaceRequest';
import type { PhotosMetadataAnswer } from './actions';

const fields = { name: text, view: text, put_object_url: text, get_object_url: text };

/** The cloud's list of a sensor's photos; empty when it answers with something else. */
export const readPhotosAnswer = (answer: unknown): PhotosMetadataAnswer => {
  const { device_photos_meta: list } = recordOf<{ device_photos_meta?: unknown }>(answer, {});
  return { device_photos_meta: listOf<DevicePhotoMeta>(list, fields) };
};
