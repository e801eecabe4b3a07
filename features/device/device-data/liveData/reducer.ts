/*
 * Tracks a live data subscription from its start through messages and errors to its cancel.
 * Starting and cancelling flip the two subscription flags, while messages and errors flip the two
 * data flags, so each pair changes independently of the other.
 */
import { reducerOf } from '@/core/reducer';
import { liveDataActions as Actions } from './actions';

interface LiveDataState {
  isSubscriptionInitiated: boolean;
  isSubscriptionCancelled: boolean;
  isLiveDataSuccess: boolean;
  isLiveDataFailure: boolean;
  subscriptionTopic: string | readonly string[];
  /** What the last message carried. */
  liveData: unknown;
  liveDataError: unknown;
}

const initial: LiveDataState = {
  isSubscriptionInitiated: false,
  isSubscriptionCancelled: false,
  isLiveDataSuccess: false,
  isLiveDataFailure: false,
  subscriptionTopic: '',
  liveData: [],
  liveDataError: [],
};

export const liveData = reducerOf(initial, on => {
  on(Actions.initialiseDeviceDataSaga, (state, { payload }) => ({
    ...state,
    isSubscriptionInitiated: true,
    isSubscriptionCancelled: false,
    subscriptionTopic: payload,
  }));
  // Each message replaces the one before; nothing is collected.
  on(Actions.getDeviceDataSuccess, (state, { payload }) => ({
    ...state,
    isLiveDataSuccess: true,
    isLiveDataFailure: false,
    liveData: payload,
  }));
  // The last message stays in liveData beside the error.
  on(Actions.getDeviceDataFailure, (state, { payload }) => ({
    ...state,
    isLiveDataSuccess: false,
    isLiveDataFailure: true,
    liveDataError: payload,
  }));
  // Cancelling clears the topic but keeps the last message and its success flag.
  on(Actions.cancelSubscription, state => ({
    ...state,
    isSubscriptionCancelled: true,
    isSubscriptionInitiated: false,
    subscriptionTopic: '',
  }));
});
