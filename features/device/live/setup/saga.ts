/*
 * Lets only the latest request to prepare a sensor run, and names `stopPreparing` as the action
 * that outdates it.
 */
import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { SensorSetupActions } from './actions';
import { prepareSensor } from './prepareSensor';

export function* watchSensorSetupSaga() {
  const outdatedBy = [SensorSetupActions.stopPreparing.type];
  yield* takeLatest(SensorSetupActions.prepareSensor.type, safeSaga(prepareSensor, { outdatedBy }));
}
