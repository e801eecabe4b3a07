/*
 * Tracks the status of photo removals: the start changes only the status, so data still holds the
 * previously finished request until success or failure replaces it, and a reset leaves that data
 * in place too.
 */
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { removeDevicePhotosActions as Actions, type RemoveDevicePhotoRequest } from './actions';

export interface RemoveDevicePhotoState {
  status: FetchStatus;
  data?: RemoveDevicePhotoRequest;
}

const initial: RemoveDevicePhotoState = { status: 'INIT' };

export const removeDevicePhotosReducer = reducerOf(initial, on => {
  on(Actions.removeDevicePhoto, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.removeDevicePhotoSuccess, (_, { payload }) => ({ status: 'SUCCESS', data: payload }));
  on(Actions.removeDevicePhotoFailure, (_, { payload }) => ({ status: 'ERROR', data: payload }));
  on(Actions.removeDevicePhotoReset, state => ({ ...state, status: 'INIT' }));
});
