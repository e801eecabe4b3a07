/*
 * Reads from the store whether an upload runs. The queue names come from the reducer's keys, and
 * isUploading hides that photos name their flag differently.
 */
import type { RootState } from '@/core/store';

const selectOfflineUploads = (state: RootState) => state.features.offlineDataUploadHandler;

export type UploadQueue = keyof ReturnType<typeof selectOfflineUploads>;

export const isPhotoUploadInProgress = (state: RootState): boolean =>
  selectOfflineUploads(state).photoUploadHandler.isInProgress;

export const isUploading = (state: RootState, queue: UploadQueue): boolean =>
  queue === 'photoUploadHandler' ? isPhotoUploadInProgress(state) : selectOfflineUploads(state)[queue].inProgress;
