// How far each request about powertrains has come, and what was read.
import { type FetchStatus, reducerOf } from '@/core/reducer';
import type { AnyCreator } from '@/core/sagas/operation';
import type { PowertrainCatalogComponent, PowertrainResponse } from '../types';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';

type Steps = readonly [request: AnyCreator, success: AnyCreator, failure: AnyCreator, reset: AnyCreator];

const progressOf = ([request, success, failure, reset]: Steps) =>
  reducerOf<{ status: FetchStatus }>({ status: 'INIT' }, on => {
    on(request, () => ({ status: 'PROGRESS' }));
    on(success, () => ({ status: 'SUCCESS' }));
    on(failure, () => ({ status: 'ERROR' }));
    on(reset, () => ({ status: 'INIT' }));
  });

const Create = CreatePowertrainActions;
export const createPowertrain = progressOf([
  Create.createPowertrain,
  Create.createPowertrainSuccess,
  Create.createPowertrainFailure,
  Create.createPowertrainReset,
]);

const Edit = EditPowertrainActions;
export const editPowertrain = progressOf([
  Edit.editPowertrain,
  Edit.editPowertrainSuccess,
  Edit.editPowertrainFailure,
  Edit.resetEditPowertrain,
]);

const Delete = DeletePowertrainActions;
export const deletePowertrain = progressOf([
  Delete.deletePowertrain,
  Delete.deletePowertrainSuccess,
  Delete.deletePowertrainFailure,
  Delete.deletePowertrainReset,
]);

interface CatalogueState {
  status: FetchStatus;
  components: PowertrainCatalogComponent[];
}

export const getPowertrainComponents = reducerOf<CatalogueState>({ status: 'INIT', components: [] }, on => {
  const Actions = GetPowertrainComponentsActions;
  on(Actions.getPowertrainComponents, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.getPowertrainComponentsSuccess, (_, { payload }) => ({ status: 'SUCCESS', components: payload }));
  on(Actions.getPowertrainComponentsFailure, state => ({ ...state, status: 'ERROR' }));
});

interface GetPowertrainState {
  status: FetchStatus;
  powertrain: PowertrainResponse | null;
}

const nothingRead: GetPowertrainState = { status: 'INIT', powertrain: null };

export const getPowertrain = reducerOf(nothingRead, on => {
  on(GetPowertrainActions.getPowertrain, () => ({ status: 'PROGRESS', powertrain: null }));
  on(GetPowertrainActions.getPowertrainSuccess, (_, { payload }) => ({ status: 'SUCCESS', powertrain: payload }));
  on(GetPowertrainActions.getPowertrainFailure, () => ({ status: 'ERROR', powertrain: null }));
  on(GetPowertrainActions.getPowertrainReset, () => nothingRead);
});
