import type { Dispatch } from 'redux';
import { DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppNavigation } from '@/core/navigation';
import { formattedErrorMessage } from '@/core/utils/errors';
import { getPhotosMetadataForMultipleDevices, toGallery } from './deviceImages';

type DeviceIds = readonly (number | string | null | undefined)[];

const openGallery = async (
  slug: string,
  deviceIds: DeviceIds,
  navigation: AppNavigation,
  dispatch: Dispatch,
  stack: 'AlarmsStack' | 'VAStackScreen',
) => {
  const ids = deviceIds.filter(id => id != null && id !== '') as (number | string)[];
  const { device_photos_meta: photos } = await getPhotosMetadataForMultipleDevices(slug, ids);
  if (photos.length === 0) {
    dispatch(toast({ title: 'No Images', message: 'No images found for the associated devices', kind: 'info' }));
    return;
  }
  const target = { screen: 'DeviceImagesScreen', params: { galleryImageData: toGallery(photos) } } as const;
  if (stack === 'VAStackScreen') navigation.navigate('VAStackScreen', target);
  else navigation.navigate('AlarmsStack', target);
};

/** Opens the photos of the sensors in the gallery of the caller's own stack. */
export const showDeviceImages = async (...args: Parameters<typeof openGallery>): Promise<void> => {
  const [, deviceIds, , dispatch] = args;
  dispatch(showProgressFor(DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID));
  try {
    await openGallery(...args);
  } catch (error) {
    VTBugsnag.notify(`Failed to open device image viewer for device ids = ${deviceIds.join(',')}`, error);
    const message = formattedErrorMessage(undefined, 'something went wrong', 'fetching device images');
    dispatch(toast({ title: 'Error', message, kind: 'error' }));
  } finally {
    dispatch(removeProgressFor(DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID));
  }
};
