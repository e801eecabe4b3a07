import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { RawDatapointsActions as Actions } from './actions';
import { getRawDatapointsSaga, rawDatapointsFailed } from './fetchRawDatapoints';

export function* watchRawDatapointListSaga() {
  const { type } = Actions.fetchRawDatapoints;
  const options = { progressId: type, showProgress: false, showAPIErrorToast: true, onError: rawDatapointsFailed };
  yield* takeEvery(type, safeSaga(getRawDatapointsSaga, options));
}
