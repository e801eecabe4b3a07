// The four queues as those see them who start them.
import type { Dispatch } from 'redux';
import type { StoreAction } from '@/core/reducer';
import { MarkBatteryReplaceActions } from './batteries/actions';
import { LocationUploadHandlerActions } from './locations/actions';
import { OrientationUploadHandlerActions } from './orientations/actions';
import { UploadOfflinePhotoActions } from './photos/actions';

/** Whoever has saved a capture calls it: each queue rests once it has found nothing. */
export const startUploads = (dispatch: Dispatch<StoreAction>): void => {
  dispatch(OrientationUploadHandlerActions.uploadOfflineOrientation());
  dispatch(UploadOfflinePhotoActions.uploadOfflinePhotos());
  dispatch(LocationUploadHandlerActions.updateOfflineLocation());
  dispatch(MarkBatteryReplaceActions.markOfflineBatteryReplace());
};
