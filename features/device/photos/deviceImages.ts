// The photos of several sensors at once, as the gallery takes them.
import type { GalleryImageEntry } from '@/components/component';
import { httpGet } from '@/core/http';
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

export const getPhotosMetadataForMultipleDevices = (slug: string, deviceIds: readonly (number | string)[]) =>
  httpGet<PhotosAnswer>(`orgs/${slug}/devices/photos`, { device_ids: deviceIds.join(',') }, { count: 3, delay: 1000 });

const viewText = (view: string) => devicePhotoTextMap[view as PhotoType] ?? 'Unknown Photo Type';

export const toGallery = (photos: readonly SharedPhotoMeta[]): GalleryImageEntry[] =>
  photos.map(({ get_object_url, device_name, view, name }) => ({
    uri: get_object_url,
    title: device_name,
    subtitle: viewText(view),
    downloadFileName: name ?? `${Math.floor(Date.now() / 1000)}.jpeg`,
  }));
