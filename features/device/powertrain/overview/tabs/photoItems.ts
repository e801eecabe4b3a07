import { isWithinPath } from '@/core/records/groupPaths';
import type { AssetListNode } from '@/features/device/assets/public';
import type { SharedPhotoMeta } from '@/features/device/photos/public';

export interface PowertrainPhotoItem {
  uri: string;
  imageName: string;
  /** Its name in the phone's gallery. */
  downloadFileName: string;
}

export const toPhotoItems = (photos: readonly SharedPhotoMeta[] = []): PowertrainPhotoItem[] =>
  photos.map(photo => ({
    uri: photo.get_object_url_viewable ?? photo.get_object_url,
    imageName: `${photo.device_name}: ${photo.view}`,
    downloadFileName: photo.name ?? `${Math.floor(Date.now() / 1000)}.jpeg`,
  }));

/** The picture lies with the powertrain's first part; without parts, with the powertrain itself. */
export const picturePathOf = (assets: readonly AssetListNode[], powertrainPath: string): string =>
  assets.find(node => node.is_group && node.is_asset && isWithinPath(node.fq_dg_path, powertrainPath))?.fq_dg_path ??
  powertrainPath;
