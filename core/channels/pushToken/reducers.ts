// How the last registration and the last deletion of the phone's push token ended.
import { reducerOf } from '@/core/reducer';
import * as actions from './actions';

export enum ADD_FCM_TOKEN_STATUS {
  INIT,
  ADDING,
  SUCCESS,
  ERROR,
}

export enum DELETE_FCM_TOKEN_STATUS {
  INIT,
  DELETING,
  SUCCESS,
  ERROR,
}

// Each answer makes a new record, so that a second failure in a row is seen as one.
export const addFCMTokenReducer = reducerOf({ status: ADD_FCM_TOKEN_STATUS.INIT }, on => {
  on(actions.addFCMTokenAction, () => ({ status: ADD_FCM_TOKEN_STATUS.ADDING }));
  on(actions.addFCMTokenSuccess, () => ({ status: ADD_FCM_TOKEN_STATUS.SUCCESS }));
  on(actions.addFCMTokenFailure, () => ({ status: ADD_FCM_TOKEN_STATUS.ERROR }));
  on(actions.resetAddFCMToken, () => ({ status: ADD_FCM_TOKEN_STATUS.INIT }));
});

export const initialState = { status: DELETE_FCM_TOKEN_STATUS.INIT };

export const deleteFCMTokenReducer = reducerOf(initialState, on => {
  on(actions.deleteFCMTokenAction, () => ({ status: DELETE_FCM_TOKEN_STATUS.DELETING }));
  on(actions.deleteFCMTokenSuccess, () => ({ status: DELETE_FCM_TOKEN_STATUS.SUCCESS }));
  on(actions.deleteFCMTokenFailure, () => ({ status: DELETE_FCM_TOKEN_STATUS.ERROR }));
  on(actions.resetDeleteFCMToken, () => initialState);
});
