/*
 * Holds one state for photo uploads: a start sets PROGRESS, and each outcome replaces the state
 * with its own status and the payload as details.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type BlobUploadResult, UploadPhotoBlobActions as Actions } from './actions';

export interface UploadPhotoBlobState {
  status: Exclude<FetchStatus, 'ERROR'> | 'ERROR_UPLOAD' | 'ERROR_FILE';
  details?: BlobUploadResult;
}

const initial: UploadPhotoBlobState = { status: 'INIT' };

export const UploadPhotoBlobReducer = reducerOf(initial, on => {
  // Details of the previous outcome stay while the next upload runs, so read them together with
  // the status.
  on(Actions.uploadPhotoBlob, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.uploadPhotoBlobSuccess, (_, { payload }) => ({ status: 'SUCCESS', details: payload }));
  on(Actions.uploadPhotoBlobUploadFailure, (_, { payload }) => ({ status: 'ERROR_UPLOAD', details: payload }));
  on(Actions.uploadPhotoBlobFileFailure, (_, { payload }) => ({ status: 'ERROR_FILE', details: payload }));
  on(Actions.handleUploadPhotoBlobResetState, state => ({ ...state, status: 'INIT' }));
});
