// What the asset tree starts of the powertrains: fetching one for its editor, and deleting it.
import { action } from '@/core/sagas/operation';

export interface PowertrainRecord {
  powertrain_id: number;
  name: string;
  [field: string]: unknown;
}

export type PowertrainMode = 'add' | 'edit' | 'copy';

export const GetPowertrainActions = {
  getPowertrain: action('FEATURES/DEVICE/GET_POWERTRAIN_PROGRESS', (slug: string, powertrainId: number) => ({
    payload: { slug, powertrainId },
  })),
  getPowertrainSuccess: action('FEATURES/DEVICE/GET_POWERTRAIN_SUCCESS', (payload: PowertrainRecord) => ({ payload })),
  getPowertrainFailure: action('FEATURES/DEVICE/GET_POWERTRAIN_FAILURE'),
};

export const DeletePowertrainActions = {
  deletePowertrain: action(
    'FEATURES/DEVICE/DELETE_POWERTRAIN_PROGRESS',
    (payload: { slug: string; powertrainId: string }) => ({ payload }),
  ),
  deletePowertrainSuccess: action('FEATURES/DEVICE/DELETE_POWERTRAIN_SUCCESS'),
  deletePowertrainFailure: action('FEATURES/DEVICE/DELETE_POWERTRAIN_FAILURE', (error: string) => ({ error })),
};

export const PowertrainActions = {
  setCurrentPowertrain: action(
    'FEATURES/DEVICE/POWERTRAIN/UPDATE_POWERTRAIN_SET_CURRENT_POWERTRAIN',
    (currentPowertrain: PowertrainRecord, mode: PowertrainMode) => ({ payload: { currentPowertrain, mode } }),
  ),
};
