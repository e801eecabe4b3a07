// What other features and the app may use of the uploads of what was captured in the field.
import type { RootState } from '@/core/store';

interface UploadState {
  photoUploadHandler?: { isInProgress?: boolean };
}

export const isPhotoUploadInProgress = (state: RootState): boolean =>
  (state.features.offlineDataUploadHandler as UploadState).photoUploadHandler?.isInProgress === true;
