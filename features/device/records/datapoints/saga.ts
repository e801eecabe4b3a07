import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { datapointActions as Actions } from './actions';
import { getChartConfigSaga, setChartConfigSaga } from './chartConfig';
import { getDataPointsSaga } from './fetchDatapoints';
import { closeTopicFailed, closeTopicSaga, topics } from './topics';
import { getDataSaga, setDataSaga } from './values';

export function* watchDatapointsSagas() {
  yield* takeEvery(Actions.fetchDatapoints.type, safeSaga(getDataPointsSaga));
}

export function* watchTopicSaga() {
  yield* topics.watch();
  yield* takeEvery(Actions.closeTopic.type, safeSaga(closeTopicSaga, { onError: closeTopicFailed }));
}

export function* watchChartConfigSaga() {
  yield* takeEvery(Actions.fetchChartConfig.type, safeSaga(getChartConfigSaga));
  yield* takeEvery(Actions.setChartConfig.type, safeSaga(setChartConfigSaga));
}

export function* watchDataSaga() {
  yield* takeEvery(Actions.fetchDataProgress.type, safeSaga(getDataSaga));
}

export function* watchSetDataSaga() {
  yield* takeEvery(Actions.setData.type, safeSaga(setDataSaga));
}
