/*
 * Creators for the actions that register and delete the phone's push token, each operation with a
 * request, a success, a failure and a reset. A registration names only the organisation, while a
 * deletion brings its token along, since by then the phone may already have another one. The
 * reducers turn these actions into a status, and the constants at the end repeat the type strings.
 */
import { action } from '@/core/sagas/operation';

export interface PushTokenRequest {
  token: string;
  slug: string;
}

/** Wants the pushes of this organisation, in place of the last one's, until the reset or the log-out. */
export const addFCMTokenAction = action('FEATURES/FCMTOKEN/ADD', (payload: { slug: string }) => ({ payload }));
export const addFCMTokenSuccess = action('FEATURES/FCMTOKEN/ADD/SUCCESS', (data: unknown) => ({ data }));
export const addFCMTokenFailure = action('FEATURES/FCMTOKEN/ADD/FAILURE', (error: string) => ({ error }));
/**
 * Ends a running registration too: the watcher's takeLatest listens for it beside the request,
 * cancels the earlier task and starts no new one.
 */
export const resetAddFCMToken = action('FEATURES/FCMTOKEN/ADD/RESET');

export const deleteFCMTokenAction = action('FEATURES/FCMTOKEN/DELETE', (payload: PushTokenRequest) => ({ payload }));
export const deleteFCMTokenSuccess = action('FEATURES/FCMTOKEN/DELETE/SUCCESS', (data: unknown) => ({ data }));
export const deleteFCMTokenFailure = action('FEATURES/FCMTOKEN/DELETE/FAILURE', (error?: string) => ({ error }));
export const resetDeleteFCMToken = action('FEATURES/FCMTOKEN/DELETE/RESET');

export const ADD_FCM_TOKEN = addFCMTokenAction.type;
export const ADD_FCM_TOKEN_SUCCESS = addFCMTokenSuccess.type;
export const ADD_FCM_TOKEN_FAILURE = addFCMTokenFailure.type;
export const RESET_ADD_FCM_TOKEN = resetAddFCMToken.type;
export const DELETE_FCM_TOKEN = deleteFCMTokenAction.type;
export const DELETE_FCM_TOKEN_SUCCESS = deleteFCMTokenSuccess.type;
export const DELETE_FCM_TOKEN_FAILURE = deleteFCMTokenFailure.type;
export const RESET_DELETE_FCM_TOKEN = resetDeleteFCMToken.type;
