/*
 * Answers the actions that read or delete one powertrain with a request to the cloud, then reports
 * the outcome as a further action. Both requests use the same path, built from the organisation's
 * slug and the powertrain's id. The sagas hold no error handling of their own: watchPowertrainSaga
 * hands each to safeSaga with the function that reports its failure.
 */
import { call, put, takeEvery, takeLatest } from 'typed-redux-saga';
import { httpDelete, httpGet, safeSaga, serverMessage, showToast } from '@/core/http';
import { DeletePowertrainActions, GetPowertrainActions, type PowertrainRecord } from '../actions';

const powertrainPath = ({ slug, powertrainId }: { slug: string; powertrainId: number | string }) =>
  `orgs/${slug}/powertrain/${powertrainId}`;

const fetchFromCloud = (path: string) => httpGet<PowertrainRecord>(path);
const deleteFromCloud = (path: string) => httpDelete(path);

function* fetchPowertrain({ payload }: ReturnType<typeof GetPowertrainActions.getPowertrain>) {
  // The success action is put after the call has returned, so a request that throws never reports
  // success.
  yield* put(GetPowertrainActions.getPowertrainSuccess(yield* call(fetchFromCloud, powertrainPath(payload))));
}

function* fetchPowertrainFailed() {
  yield* put(GetPowertrainActions.getPowertrainFailure());
}

/** The cloud only takes the order here; a message tells later how it went. */
function* deletePowertrain({ payload }: ReturnType<typeof DeletePowertrainActions.deletePowertrain>) {
  yield* call(deleteFromCloud, powertrainPath(payload));
  yield* put(showToast('', 'Powertrain will be deleted shortly!', 'success', undefined, 2000));
  yield* put(DeletePowertrainActions.deletePowertrainSuccess());
}

function* deletePowertrainFailed(error: unknown) {
  yield* put(DeletePowertrainActions.deletePowertrainFailure(serverMessage(error)));
}

export function* watchPowertrainSaga() {
  const get = GetPowertrainActions.getPowertrain.type;
  const remove = DeletePowertrainActions.deletePowertrain.type;
  const shown = { showProgress: true, showAPIErrorToast: true };
  yield* takeEvery(get, safeSaga(fetchPowertrain, { ...shown, progressId: get, onError: fetchPowertrainFailed }));
  // A further delete cancels the saga of an earlier one that is still running, whereas reads run
  // side by side.
  yield* takeLatest(
    remove,
    safeSaga(deletePowertrain, { ...shown, progressId: remove, onError: deletePowertrainFailed }),
  );
}
