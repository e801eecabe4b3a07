import { takeEvery, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';
import * as workers from './workers';

const shown = (progressId: string, onError: (error: unknown) => Generator<unknown, unknown>) => ({
  progressId,
  showProgress: true,
  showAPIErrorToast: true,
  onError,
});

export function* watchPowertrainSaga() {
  const { type: create } = CreatePowertrainActions.createPowertrain;
  const { type: get } = GetPowertrainActions.getPowertrain;
  const { type: edit } = EditPowertrainActions.editPowertrain;
  const { type: remove } = DeletePowertrainActions.deletePowertrain;

  yield* takeLatest(create, safeSaga(workers.createPowertrainSaga, shown(create, workers.createFailed)));
  yield* takeLatest(
    GetPowertrainComponentsActions.getPowertrainComponents.type,
    safeSaga(workers.getPowertrainComponents),
  );
  yield* takeEvery(get, safeSaga(workers.getPowertrain, shown(get, workers.getFailed)));
  yield* takeLatest(edit, safeSaga(workers.editPowertrainSaga, shown(edit, workers.editFailed)));
  yield* takeLatest(remove, safeSaga(workers.deletePowertrainSaga, shown(remove, workers.deleteFailed)));
}
