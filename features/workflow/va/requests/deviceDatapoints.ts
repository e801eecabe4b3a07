// The datapoints of one device, for the settings of trend analysis.
import { listOf } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import type { DatapointRecord } from '@/core/records/datapoint';
import { datapointShape } from '@/core/records/shapes';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { requestPrefix } from '../constants';
import { saidByService } from './saidByService';
import type { LooseId } from '../types';

const name = `${requestPrefix}VA_DEVICE_DATAPOINTS`;

export const VADeviceDatapointsActions = {
  fetchVADeviceDatapoints: action(`${name}/FETCH`, (slug: string, deviceId: LooseId, isVibrationAnalysis: boolean) => ({
    slug,
    deviceId,
    isVibrationAnalysis,
  })),
  fetchVADeviceDatapointsSuccess: action(`${name}/SUCCESS`, (response: readonly DatapointRecord[]) => ({ response })),
  fetchVADeviceDatapointsFailure: action(`${name}/FAILURE`, (error?: string) => ({ error })),
  resetFetchVADeviceDatapoints: action(`${name}/RESET`),
};
const Actions = VADeviceDatapointsActions;

export interface VADeviceDatapointsState {
  status: FetchStatus;
  datapoints: readonly DatapointRecord[];
  error?: string;
}

const initial: VADeviceDatapointsState = { status: 'INIT', datapoints: [] };

export const vaDeviceDatapointsReducer = reducerOf(initial, on => {
  on(Actions.fetchVADeviceDatapoints, () => ({ status: 'PROGRESS', datapoints: [] }));
  on(Actions.fetchVADeviceDatapointsSuccess, (_, { response }) => ({ status: 'SUCCESS', datapoints: response }));
  on(Actions.fetchVADeviceDatapointsFailure, (_, { error }) => ({ status: 'ERROR', datapoints: [], error }));
  on(Actions.resetFetchVADeviceDatapoints, () => initial);
});

/** Screens ask by their action, workflows call `ask`. */
export const { ask: askForDeviceDatapoints, watch: watchVaDeviceDatapointsSaga } = question({
  asks: Actions.fetchVADeviceDatapoints,
  answers: Actions.fetchVADeviceDatapointsSuccess,
  fails: saidByService(Actions.fetchVADeviceDatapointsFailure),
  forgets: Actions.resetFetchVADeviceDatapoints,
  send: async ({ slug, deviceId, isVibrationAnalysis }): Promise<readonly DatapointRecord[]> => {
    const path = `orgs/${slug}/devices/${deviceId}/datapoints?vibration_analysis=${isVibrationAnalysis}`;
    return listOf(await httpGet(path), datapointShape);
  },
  tells: error => failureText(error, 'fetching device datapoints'),
});
