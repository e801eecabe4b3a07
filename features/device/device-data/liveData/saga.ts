/*
 * Starts a live data subscription for each initialise action; `takeEvery` lets several run side by
 * side, and `subscriptionFailed` is handed to `safeSaga` as the error handler.
 */
import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { liveDataActions as Actions } from './actions';
import { initiateLiveDataSubscription, subscriptionFailed } from './subscribe';

export function* watchLiveDataSubscriptionInitSaga() {
  const { type } = Actions.initialiseDeviceDataSaga;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: subscriptionFailed };
  yield* takeEvery(type, safeSaga(initiateLiveDataSubscription, options));
}
