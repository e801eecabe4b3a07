import { call, put } from 'typed-redux-saga';
import { failureText } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { DeviceHistoricalDataFetchActions as Actions } from './actions';
import { getHistoricalDataWithoutSampling } from './requests';

export function* getDataSaga({ payload }: ReturnType<typeof Actions.fetchHistoricalData>) {
  try {
    yield* put(Actions.fetchHistoricalDataSuccess(yield* call(getHistoricalDataWithoutSampling, payload), payload));
  } catch (error) {
    console.error('RESPONSE API ERROR historical_data_without_sampling:', describeError(error));
    yield* put(Actions.fetchHistoricalDataFailure(failureText(error, 'fetching historical device data'), payload));
  }
}
