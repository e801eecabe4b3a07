// The datapoints of one device, for the settings of trend analysis.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import type { DatapointRecord } from '@/core/records/datapoint';
import { datapointShape } from '@/core/records/shapes';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { answerLatest, askedByCall, prefix, reasonOf, tellAndFail } from './answering';

const name = `${prefix}VA_DEVICE_DATAPOINTS`;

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

const getDatapoints = async (slug: string, deviceId: LooseId, isVibrationAnalysis: boolean) =>
  listOf<DatapointRecord>(
    await httpGet(`orgs/${slug}/devices/${deviceId}/datapoints?vibration_analysis=${isVibrationAnalysis}`),
    datapointShape,
  );

type Request = ReturnType<typeof Actions.fetchVADeviceDatapoints>;

function* fetchDatapoints(request: Request): SagaGenerator<readonly DatapointRecord[]> {
  const { slug, deviceId, isVibrationAnalysis } = request;
  const datapoints = yield* call(getDatapoints, slug, deviceId, isVibrationAnalysis);
  yield* put(Actions.fetchVADeviceDatapointsSuccess(datapoints));
  return datapoints;
}

const options = {
  onError: tellAndFail<Request>('fetching device datapoints', error =>
    Actions.fetchVADeviceDatapointsFailure(reasonOf(error)),
  ),
};

export const askForDeviceDatapoints = askedByCall(fetchDatapoints, options);
export const watchVaDeviceDatapointsSaga = answerLatest(Actions.fetchVADeviceDatapoints, fetchDatapoints, options);
