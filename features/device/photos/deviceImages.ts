// The photos of several sensors at once, as the gallery takes them.
import type { GalleryImageEntry } from '@/components/kit/VTImageGallery/VTImageGallery';
import { due, listOf, recordOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { devicePhotoTextMap, type PhotoType } from './photoTypes';

export interface SharedPhotoMeta {
  get_object_url: string;
  /** For browsers: they show the picture at this address, but would download the one at the other. */
  get_object_url_viewable?: string;
  device_name: string;
  view: string;
  name?: string;
}

interface PhotosAnswer {
  device_photos_meta: readonly SharedPhotoMeta[];
}

const photo = {
  get_object_url: text,
  get_object_url_viewable: text,
  device_name: due(text, ''),
  view: due(text, ''),
  name: text,
};

export const getPhotosMetadataForMultipleDevices = async (
  slug: string,
  deviceIds: readonly (number | string)[],
): Promise<PhotosAnswer> => {
  const query = { device_ids: deviceIds.join(',') };
  const answer = await httpGet(`orgs/${slug}/devices/photos`, query);
  const { device_photos_meta: list } = recordOf<{ device_photos_meta?: unknown }>(answer, {});
  // One without an address can't be shown.
  return { device_photos_meta: listOf<SharedPhotoMeta>(list, photo).filter(({ get_object_url }) => get_object_url) };
};

const viewText = (view: string) => devicePhotoTextMap[view as PhotoType] ?? 'Unknown Photo Type';

export const toGallery = (photos: readonly SharedPhotoMeta[]): GalleryImageEntry[] =>
  photos.map(({ get_object_url, device_name, view, name }) => ({
    uri: get_object_url,
    title: device_name,
    subtitle: viewText(view),
    downloadFileName: name ?? `${Math.floor(Date.now() / 1000)}.jpeg`,
  }));
