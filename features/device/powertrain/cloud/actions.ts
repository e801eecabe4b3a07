// What is asked of the cloud about powertrains, and how it answered.
import { action } from '@/core/sagas/operation';
import type {
  CreatePowertrainRequestType,
  EditPowertrainRequestObject,
  PowertrainCatalogComponent,
  PowertrainResponse,
} from '../types';

export interface CreatePowertrainType {
  slug: string;
  data: CreatePowertrainRequestType;
}

export interface EditPowertrainData {
  slug: string;
  powertrainId: number;
  data: EditPowertrainRequestObject;
  /** The record that the user has changed. */
  before?: PowertrainResponse;
}

const answered = (payload: unknown) => ({ payload });
const refused = (errorTitle: string) => ({ errorTitle });

export const CreatePowertrainActions = {
  createPowertrain: action('FEATURES/DEVICE/CREATE_POWERTRAIN_PROGRESS', (payload: CreatePowertrainType) => ({
    payload,
  })),
  createPowertrainSuccess: action('FEATURES/DEVICE/CREATE_POWERTRAIN_SUCCESS', answered),
  createPowertrainFailure: action('FEATURES/DEVICE/CREATE_POWERTRAIN_FAILURE', refused),
  createPowertrainReset: action('FEATURES/DEVICE/CREATE_POWERTRAIN_RESET'),
};

export const GetPowertrainComponentsActions = {
  getPowertrainComponents: action(
    'FEATURES/DEVICE/FETCH_POWERTRAIN_COMPONENTS_PROGRESS',
    (payload: { slug: string }) => ({ payload }),
  ),
  getPowertrainComponentsSuccess: action(
    'FEATURES/DEVICE/FETCH_POWERTRAIN_COMPONENTS_SUCCESS',
    (payload: PowertrainCatalogComponent[]) => ({ payload }),
  ),
  getPowertrainComponentsFailure: action('FEATURES/DEVICE/FETCH_POWERTRAIN_COMPONENTSFAILURE', refused),
};

export const GetPowertrainActions = {
  getPowertrain: action('FEATURES/DEVICE/GET_POWERTRAIN_PROGRESS', (slug: string, powertrainId: number) => ({
    slug,
    powertrainId,
  })),
  getPowertrainSuccess: action('FEATURES/DEVICE/GET_POWERTRAIN_SUCCESS', (payload: PowertrainResponse) => ({
    payload,
  })),
  getPowertrainFailure: action('FEATURES/DEVICE/GET_POWERTRAIN_FAILURE', refused),
  getPowertrainReset: action('FEATURES/DEVICE/GET_POWERTRAIN_RESET'),
};

export const EditPowertrainActions = {
  editPowertrain: action('FEATURES/DEVICE/UPDATE_POWERTRAIN_PROGRESS', (payload: EditPowertrainData) => ({ payload })),
  editPowertrainSuccess: action('FEATURES/DEVICE/UPDATE_POWERTRAIN_SUCCESS', answered),
  editPowertrainFailure: action('FEATURES/DEVICE/UPDATE_POWERTRAIN_FAILURE', (payload: string) => ({ payload })),
  resetEditPowertrain: action('FEATURES/DEVICE/RESET_UPDATE_POWERTRAIN'),
};

export const DeletePowertrainActions = {
  deletePowertrain: action(
    'FEATURES/DEVICE/DELETE_POWERTRAIN_PROGRESS',
    (payload: { slug: string; powertrainId: string }) => ({ payload }),
  ),
  deletePowertrainSuccess: action('FEATURES/DEVICE/DELETE_POWERTRAIN_SUCCESS', answered),
  deletePowertrainFailure: action('FEATURES/DEVICE/DELETE_POWERTRAIN_FAILURE', refused),
  deletePowertrainReset: action('FEATURES/DEVICE/DELETE_POWERTRAIN_RESET'),
};
