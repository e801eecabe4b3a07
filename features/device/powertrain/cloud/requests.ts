// What is asked of the cloud about powertrains. Changes are only accepted here: a message tells later how they went.
import { httpDelete, httpGet, httpPatch, httpPost } from '@/core/api/verbs';
import { TOAST_POWERTRAIN_JOB } from '@/core/feedback/toastIds';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change, question } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { savedWords } from '@/features/device/records/public';
import { overNewest } from '../requests/overNewest';
import type { PowertrainCatalogComponent, PowertrainResponse } from '../types';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';
import { takeCatalogue, takePowertrain } from './answers';

const pathOf = (slug: string, id: number | string) => `orgs/${slug}/powertrain/${id}`;
const orderTaken = (message: string) => ({ title: '', message, timeoutMs: 2000, id: TOAST_POWERTRAIN_JOB });

const creation = change({
  asks: CreatePowertrainActions.createPowertrain,
  answers: CreatePowertrainActions.createPowertrainSuccess,
  fails: CreatePowertrainActions.createPowertrainFailure,
  forgets: CreatePowertrainActions.createPowertrainReset,
  send: ({ payload }) => httpPost(`orgs/${payload.slug}/powertrain`, payload.data),
  spinner: () => CreatePowertrainActions.createPowertrain.type,
  done: () => ({ message: 'Powertrain will be created shortly!', id: TOAST_POWERTRAIN_JOB }),
  tells: reasonOf,
});

const readSaved = async (slug: string, id: number) => takePowertrain(await httpGet(pathOf(slug, id)));

const saveEdit = async ({ payload }: ActionOf<typeof EditPowertrainActions.editPowertrain>) => {
  const { slug, powertrainId, data, before } = payload;
  const edit = before ? overNewest(data, before, await readSaved(slug, powertrainId)) : { data, isReplaced: false };
  return { answer: await httpPatch(pathOf(slug, powertrainId), edit.data), isReplaced: edit.isReplaced };
};

const edit = change({
  asks: EditPowertrainActions.editPowertrain,
  answers: madeBy(EditPowertrainActions.editPowertrainSuccess, ({ answer }: { answer: unknown }) =>
    EditPowertrainActions.editPowertrainSuccess(answer),
  ),
  fails: EditPowertrainActions.editPowertrainFailure,
  forgets: EditPowertrainActions.resetEditPowertrain,
  send: saveEdit,
  spinner: () => EditPowertrainActions.editPowertrain.type,
  done: (_, { isReplaced }) => orderTaken(savedWords('Powertrain will be updated shortly!', isReplaced)),
  tells: reasonOf,
});

const deletion = change({
  asks: DeletePowertrainActions.deletePowertrain,
  answers: DeletePowertrainActions.deletePowertrainSuccess,
  fails: DeletePowertrainActions.deletePowertrainFailure,
  forgets: DeletePowertrainActions.deletePowertrainReset,
  send: ({ payload }) => httpDelete(pathOf(payload.slug, payload.powertrainId)),
  spinner: () => DeletePowertrainActions.deletePowertrain.type,
  done: () => orderTaken('Powertrain will be deleted shortly!'),
  tells: reasonOf,
});

/** Nobody waits for the catalogue, so a failure isn't shown: the editor then offers no models. */
const catalogue = question({
  asks: GetPowertrainComponentsActions.getPowertrainComponents,
  answers: GetPowertrainComponentsActions.getPowertrainComponentsSuccess,
  fails: GetPowertrainComponentsActions.getPowertrainComponentsFailure,
  send: async ({ payload }) => takeCatalogue(await httpGet(`orgs/${payload.slug}/powertrain/components`)),
});

const saved = question({
  asks: GetPowertrainActions.getPowertrain,
  answers: GetPowertrainActions.getPowertrainSuccess,
  fails: GetPowertrainActions.getPowertrainFailure,
  forgets: GetPowertrainActions.getPowertrainReset,
  send: ({ slug, powertrainId }) => readSaved(slug, powertrainId),
  spinner: () => GetPowertrainActions.getPowertrain.type,
  tells: reasonOf,
});

export const createPowertrain = creation.slice({});
export const editPowertrain = edit.slice({});
export const deletePowertrain = deletion.slice({});
export const getPowertrainComponents = catalogue.slice(
  { components: [] as PowertrainCatalogComponent[] },
  ({ payload }) => ({ components: payload }),
);
export const getPowertrain = saved.slice(
  { powertrain: null as PowertrainResponse | null },
  ({ payload }) => ({ powertrain: payload }),
  on => on(GetPowertrainActions.getPowertrain, () => ({ status: 'PROGRESS', powertrain: null })),
);

export function* watchPowertrainSaga() {
  for (const request of [creation, edit, deletion, catalogue, saved]) yield* request.watch();
}
