import type { RootState } from '@/core/store';

const selectOfflineUploads = (state: RootState) => state.features.offlineDataUploadHandler;

export const isPhotoUploadInProgress = (state: RootState): boolean =>
  selectOfflineUploads(state).photoUploadHandler.isInProgress;
