import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { DeviceHistoricalDataFetchActions as Actions } from './actions';
import { getDataSaga } from './fetchHistoricalData';

export function* watchHistoricalDataSaga() {
  yield* takeEvery(Actions.fetchHistoricalData.type, safeSaga(getDataSaga));
}
