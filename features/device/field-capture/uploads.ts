// Starts the four uploads.
import type { Dispatch } from 'redux';
import type { StoreAction } from '@/core/reducer';
import { MarkBatteryReplaceActions } from './batteries/actions';
import { LocationUploadHandlerActions } from './locations/actions';
import { OrientationUploadHandlerActions } from './orientations/actions';
import { UploadOfflinePhotoActions } from './photos/actions';

/** Call it after saving a capture: a queue that has found nothing more to send waits for the next start. */
export const startUploads = (dispatch: Dispatch<StoreAction>): void => {
  dispatch(OrientationUploadHandlerActions.uploadOfflineOrientation());
  dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos());
  dispatch(LocationUploadHandlerActions.updateOfflineLocation());
  dispatch(MarkBatteryReplaceActions.markOfflineBatteryReplace());
};
