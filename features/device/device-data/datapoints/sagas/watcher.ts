/*
 * Runs the fetch saga for every fetchDatapoints action, so several fetches can overlap.
 */
import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { datapointActions as Actions } from '../actions';
import { getDataPointsSaga } from './fetchDatapoints';

export function* watchDatapointsSagas() {
  yield* takeEvery(Actions.fetchDatapoints.type, safeSaga(getDataPointsSaga));
}
