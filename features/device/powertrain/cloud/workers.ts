// One worker for each request. Changes are only accepted by the cloud here: a message tells later how they went.
import { call, put } from 'typed-redux-saga';
import {
  httpDelete,
  httpGet,
  httpPatch,
  httpPost,
  removeProgressFor,
  serverErrorCode,
  serverMessage,
  showProgressFor,
  toast,
  TOAST_POWERTRAIN_JOB,
} from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';
import { takeCatalogue, takePowertrain } from './answers';

const creating = 'CREATE_POWERTRAIN';
const pathOf = (slug: string, id: number | string) => `orgs/${slug}/powertrain/${id}`;
const orderTaken = (message: string) =>
  toast({ title: '', message, kind: 'success', timeoutMs: 2000, id: TOAST_POWERTRAIN_JOB });

export function* createPowertrainSaga({ payload }: ReturnType<typeof CreatePowertrainActions.createPowertrain>) {
  yield* put(showProgressFor(creating));
  const answer = yield* call(() => httpPost(`orgs/${payload.slug}/powertrain`, payload.data));
  const message = 'Powertrain will be created shortly!';
  yield* put(toast({ title: 'Success', message, kind: 'success', id: TOAST_POWERTRAIN_JOB }));
  yield* put(CreatePowertrainActions.createPowertrainSuccess(answer));
  yield* put(removeProgressFor(creating));
}

export function* createFailed(error: unknown) {
  yield* put(CreatePowertrainActions.createPowertrainFailure(serverMessage(error), serverErrorCode(error)));
  yield* put(removeProgressFor(creating));
}

/** Nobody waits for the catalogue, so a failure isn't shown: the editor then offers no models. */
export function* getPowertrainComponents({
  payload,
}: ReturnType<typeof GetPowertrainComponentsActions.getPowertrainComponents>) {
  const Actions = GetPowertrainComponentsActions;
  try {
    const path = `orgs/${payload.slug}/powertrain/components`;
    yield* put(Actions.getPowertrainComponentsSuccess(takeCatalogue(yield* call(() => httpGet(path)))));
  } catch (error) {
    console.error('powertrain components error:', describeError(error));
    yield* put(Actions.getPowertrainComponentsFailure(serverMessage(error), serverErrorCode(error)));
  }
}

export function* getPowertrain({ slug, powertrainId }: ReturnType<typeof GetPowertrainActions.getPowertrain>) {
  const answer = yield* call(() => httpGet(pathOf(slug, powertrainId)));
  yield* put(GetPowertrainActions.getPowertrainSuccess(takePowertrain(answer)));
}

export function* getFailed(error: unknown) {
  yield* put(GetPowertrainActions.getPowertrainFailure(serverMessage(error), serverErrorCode(error)));
}

export function* editPowertrainSaga({ payload }: ReturnType<typeof EditPowertrainActions.editPowertrain>) {
  const answer = yield* call(() => httpPatch(pathOf(payload.slug, payload.powertrainId), payload.data));
  yield* put(orderTaken('Powertrain will be updated shortly!'));
  yield* put(EditPowertrainActions.editPowertrainSuccess(answer));
}

export function* editFailed(error: unknown) {
  yield* put(EditPowertrainActions.editPowertrainFailure(serverMessage(error)));
}

export function* deletePowertrainSaga({ payload }: ReturnType<typeof DeletePowertrainActions.deletePowertrain>) {
  const answer = yield* call(() => httpDelete(pathOf(payload.slug, payload.powertrainId)));
  yield* put(orderTaken('Powertrain will be deleted shortly!'));
  yield* put(DeletePowertrainActions.deletePowertrainSuccess(answer));
}

export function* deleteFailed(error: unknown) {
  yield* put(DeletePowertrainActions.deletePowertrainFailure(serverMessage(error)));
}
