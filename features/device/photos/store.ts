// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { all, call } from 'typed-redux-saga';
import { UploadPhotoBlobReducer } from './fileUpload/reducer';
import { fetchDevicePhotosMetadataReducer, watchFetchDevicePhotosMetadataSagas } from './metadataFetch/photosMetadata';
import { UploadPhotoMetaDataReducer } from './metadataUpload/reducer';
import { removeDevicePhotosReducer } from './removal/reducer';
import { watchHandleAndReplacePhotoSagas } from './replace/saga';

export const devicePhotosReducer = combineReducers({
  uploadPhotoMetaData: UploadPhotoMetaDataReducer,
  uploadPhotoBlob: UploadPhotoBlobReducer,
  removeDevicePhotos: removeDevicePhotosReducer,
  fetchDevicePhotoMetadata: fetchDevicePhotosMetadataReducer,
});

export function* devicePhotosRootSaga() {
  yield* all([call(watchFetchDevicePhotosMetadataSagas), call(watchHandleAndReplacePhotoSagas)]);
}
