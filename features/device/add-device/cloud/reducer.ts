/*
 * Keeps how far the creation of a device has come, and joins it with the state of attaching a
 * profile.
 */
import { combineReducers } from 'redux';
import { reducerOf } from '@/core/reducer';
import { CreateDeviceActions } from './actions';
import { AttachProfileReducer } from './attachProfile';
import type { LinkedDevice } from './types';

interface CreateDeviceState {
  status: 'INIT' | 'CREATE_DEVICE_PROGRESS' | 'SUCCESS' | 'ERROR';
  /** The new device; after a failure, the error message. */
  CreateDevice: LinkedDevice | string | null;
}

const initial: CreateDeviceState = { status: 'INIT', CreateDevice: null };

export const CreateDeviceReducer = reducerOf(initial, on => {
  // The former device or error message stays during a new attempt, so read `CreateDevice` only
  // together with `status`.
  on(CreateDeviceActions.createDevice, state => ({ ...state, status: 'CREATE_DEVICE_PROGRESS' }));
  // A success without a payload stores null, so 'SUCCESS' alone doesn't promise a device.
  on(CreateDeviceActions.handleCreateDeviceSuccess, (_, { payload = null }) => ({
    status: 'SUCCESS',
    CreateDevice: payload,
  }));
  on(CreateDeviceActions.handleCreateDeviceFailure, (_, { error }) => ({ status: 'ERROR', CreateDevice: error }));
  on(CreateDeviceActions.handleCreateDeviceResetState, () => initial);
});

export const deviceProvisioning = combineReducers({
  attachProfile: AttachProfileReducer,
  createDevice: CreateDeviceReducer,
});
