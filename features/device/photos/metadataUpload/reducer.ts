import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type MetadataUploadResult, UploadPhotoMetaDataActions as Actions } from './actions';

export interface UploadPhotoMetadataState {
  status: FetchStatus;
  photoUploadStatusDetails?: MetadataUploadResult;
}

const initial: UploadPhotoMetadataState = { status: 'INIT' };

export const UploadPhotoMetaDataReducer = reducerOf(initial, on => {
  on(Actions.uploadDevicePhotoMetadata, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.handleUploadDevicePhotoMetadataSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    photoUploadStatusDetails: payload,
  }));
  on(Actions.handleUploadDevicePhotoMetadataFailure, (_, { payload }) => ({
    status: 'ERROR',
    photoUploadStatusDetails: payload,
  }));
  on(Actions.handleUploadDevicePhotoMetadataResetState, state => ({ ...state, status: 'INIT' }));
});
