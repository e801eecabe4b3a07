// Which of the four uploads runs.
import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { MarkBatteryReplaceActions } from './batteries/actions';
import { LocationUploadHandlerActions } from './locations/actions';
import { OrientationUploadHandlerActions } from './orientations/actions';
import { UploadOfflinePhotoActions } from './photos/actions';

/**
 * Shared by three of the four uploads. The photos keep their flag under another name, which
 * isUploading in the selectors allows for.
 */
interface QueueState {
  inProgress: boolean;
}

export type OrientationUploadHandlerState = QueueState;
export type UploadOfflineLocationState = QueueState;
export type MarkOfflineBatteryReplaceState = QueueState;

export interface UploadOfflinePhotosState {
  isInProgress: boolean;
}

/**
 * The handlers hand out these two objects again and again, so a repeated action gives the same
 * reference and no new state. They must not be changed in place.
 */
const idle = { inProgress: false };
const running = { inProgress: true };

const orientationUploadHandlerReducer = reducerOf<OrientationUploadHandlerState>(idle, on => {
  const { uploadOfflineOrientationDone, uploadOfflineOrientationInProgress, uploadOfflineOrientationReset } =
    OrientationUploadHandlerActions;
  // The action that startUploads dispatches for orientations is not the one that raises this flag;
  // a separate one does.
  on(uploadOfflineOrientationInProgress, () => running);
  on([uploadOfflineOrientationDone, uploadOfflineOrientationReset], () => idle);
});

const locationUploadHandlerReducer = reducerOf<UploadOfflineLocationState>(idle, on => {
  const { updateOfflineLocation, updateOfflineLocationDone, updateOfflineLocationReset } = LocationUploadHandlerActions;
  // Here the start itself raises the flag, so it is up as soon as startUploads has dispatched,
  // before any row is read.
  on(updateOfflineLocation, () => running);
  on([updateOfflineLocationDone, updateOfflineLocationReset], () => idle);
});

const markBatteryReplaceHandlerReducer = reducerOf<MarkOfflineBatteryReplaceState>(idle, on => {
  const { markOfflineBatteryReplace, markOfflineBatteryReplaceDone, markOfflineBatteryReplaceReset } =
    MarkBatteryReplaceActions;
  // As with locations, the start action raises the flag, and either done or reset lowers it.
  on(markOfflineBatteryReplace, () => running);
  on([markOfflineBatteryReplaceDone, markOfflineBatteryReplaceReset], () => idle);
});

const photoUploadHandlerReducer = reducerOf<UploadOfflinePhotosState>({ isInProgress: false }, on => {
  // One action both raises and lowers the flag through its payload. If the value is unchanged the
  // old state object is kept, so subscribers that compare references see no change.
  on(UploadOfflinePhotoActions.updateBatchInProgress, (state, { payload }) =>
    state.isInProgress === payload ? state : { isInProgress: payload },
  );
});

/**
 * These keys are also the names of the queues: UploadQueue is derived from them, and isUploading
 * looks the state up by them. Renaming one changes what watchQueue must be given.
 */
export const offlineDataUploadHandlerReducer = combineReducers({
  orientationUploadHandler: orientationUploadHandlerReducer,
  locationUploadHandler: locationUploadHandlerReducer,
  photoUploadHandler: photoUploadHandlerReducer,
  markBatteryReplaceHandler: markBatteryReplaceHandlerReducer,
});
