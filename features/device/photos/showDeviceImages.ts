import type { Dispatch } from 'redux';
import { quickTriesMs, tryAgain } from '@/core/api/retry';
import { useSlugContext } from '@/core/contexts';
import { DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppNavigation } from '@/core/navigation';
import { useAppStore } from '@/core/store';
import { formattedErrorMessage } from '@/core/utils/errors';
import { selectSelectedOrg } from '@/features/organisation/public';
import { getPhotosMetadataForMultipleDevices, toGallery } from './deviceImages';

type DeviceIds = readonly (number | string | null | undefined)[];
type GalleryStack = 'AlarmsStack' | 'VAStackScreen';

const tries = { count: 3, delay: 1000, withinMs: quickTriesMs };

const openGallery = async (
  slug: string,
  deviceIds: DeviceIds,
  navigation: AppNavigation,
  dispatch: Dispatch,
  stack: GalleryStack,
  /** False once a link has led the user elsewhere: what comes then is for nobody. */
  isAwaited: () => boolean,
) => {
  const ids = deviceIds.filter(id => id != null && id !== '') as (number | string)[];
  const { device_photos_meta: photos } = await tryAgain(tries, () => getPhotosMetadataForMultipleDevices(slug, ids));
  if (!isAwaited()) return;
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
  const [, deviceIds, , dispatch, , isAwaited] = args;
  dispatch(showProgressFor(DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID));
  try {
    await openGallery(...args);
  } catch (error) {
    VTBugsnag.notify(`Failed to open device image viewer for device ids = ${deviceIds.join(',')}`, error);
    const message = formattedErrorMessage(undefined, 'something went wrong', 'fetching device images');
    if (isAwaited()) dispatch(toast({ title: 'Error', message, kind: 'error' }));
  } finally {
    dispatch(removeProgressFor(DEVICE_PHOTO_METADATA_FETCH_PROCESS_ID));
  }
};

type OwnNavigation = AppNavigation & { isFocused?: () => boolean };

export const useShowDeviceImages = (navigation: OwnNavigation, stack: GalleryStack) => {
  const { slug } = useSlugContext();
  const store = useAppStore();
  const organisation = () => selectSelectedOrg(store.getState())?.slug;
  return (deviceIds: DeviceIds) => {
    const asked = organisation();
    const isAwaited = () => organisation() === asked && navigation.isFocused?.() !== false;
    if (slug) void showDeviceImages(slug, deviceIds, navigation, store.dispatch, stack, isAwaited);
  };
};
