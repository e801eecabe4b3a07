import { REPLACE_PHOTO_PROCESS_ID } from '@/core/feedback/progress';
import type { RootState } from '@/core/store';

export const selectDevicePhotos = (state: RootState) => state.features.devices.devicePhotos;

/** A change that was made in a sensor's settings is on its way to the cloud. */
export const isReplacingPhotos = (state: RootState): boolean =>
  state.framework.progressBar.includes(REPLACE_PHOTO_PROCESS_ID);
