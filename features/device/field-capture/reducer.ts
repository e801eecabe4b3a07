// Which of the four uploads runs.
import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { MarkBatteryReplaceActions } from './batteries/actions';
import { LocationUploadHandlerActions } from './locations/actions';
import { OrientationUploadHandlerActions } from './orientations/actions';
import { UploadOfflinePhotoActions } from './photos/actions';

const idle = { inProgress: false };
const running = { inProgress: true };

const orientationUploadHandler = reducerOf(idle, on => {
  const { uploadOfflineOrientationDone, uploadOfflineOrientationInProgress, uploadOfflineOrientationReset } =
    OrientationUploadHandlerActions;
  on(uploadOfflineOrientationInProgress, () => running);
  on([uploadOfflineOrientationDone, uploadOfflineOrientationReset], () => idle);
});

const locationUploadHandler = reducerOf(idle, on => {
  const { updateOfflineLocation, updateOfflineLocationDone, updateOfflineLocationReset } = LocationUploadHandlerActions;
  on(updateOfflineLocation, () => running);
  on([updateOfflineLocationDone, updateOfflineLocationReset], () => idle);
});

const markBatteryReplaceHandler = reducerOf(idle, on => {
  const { markOfflineBatteryReplace, markOfflineBatteryReplaceDone, markOfflineBatteryReplaceReset } =
    MarkBatteryReplaceActions;
  on(markOfflineBatteryReplace, () => running);
  on([markOfflineBatteryReplaceDone, markOfflineBatteryReplaceReset], () => idle);
});

const photoUploadHandler = reducerOf({ isInProgress: false }, on => {
  on(UploadOfflinePhotoActions.updateBatchInProgress, (state, { payload }) =>
    state.isInProgress === payload ? state : { isInProgress: payload },
  );
});

export const offlineDataUploadHandlerReducer = combineReducers({
  orientationUploadHandler,
  locationUploadHandler,
  photoUploadHandler,
  markBatteryReplaceHandler,
});
