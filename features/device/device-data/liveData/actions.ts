/*
 * Defines the actions of a live data subscription: starting it on one topic or several, a message,
 * an error and the cancel. The cancel names no topic, as it is meant for the whole subscription.
 */
import { action } from '@/core/sagas/operation';

const base = 'FEATURES/DEVICE/DEVICE_DATA';

export const liveDataActions = {
  initialiseDeviceDataSaga: action(`${base}/INITIATE_SUBSCRIPTION_TO_TOPIC`, (payload: string | readonly string[]) => ({
    payload,
  })),
  getDeviceDataSuccess: action(`${base}/GET_DEVICE_DATA_SUCCESS`, (payload: unknown) => ({ payload })),
  getDeviceDataFailure: action(`${base}/GET_DEVICE_DATA_FAILURE`, (payload: unknown) => ({ payload })),
  cancelSubscription: action(`${base}/CANCEL_SUBSCRIPTION_TO_TOPIC`),
};

/**
 * Taking the strings from the creators keeps both in step.
 */
export const DEVICE_LIVE_DATA_ACTION_TYPES = {
  INITIATE_SUBSCRIPTION_TO_TOPIC: liveDataActions.initialiseDeviceDataSaga.type,
  GET_DEVICE_DATA_SUCCESS: liveDataActions.getDeviceDataSuccess.type,
  GET_DEVICE_DATA_FAILURE: liveDataActions.getDeviceDataFailure.type,
  CANCEL_SUBSCRIPTION_TO_TOPIC: liveDataActions.cancelSubscription.type,
} as const;
