// The amplitudes of one device's narrowbands over a window of time.
import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import { action } from '@/core/sagas/operation';
import type { LooseId } from '../types';
import { answerEvery, prefix, reasonOf, tellAndFail } from './answering';

export interface VANarrowbandDataPoint {
  /** Microseconds. */
  ts: number;
  value: number;
  speed_hz: number | null;
  event_id: number;
}

export interface NarrowbandDataRequest {
  dpids: readonly number[];
  start: number;
  end: number;
  /** Without it the cloud takes the user's own unit. */
  unit?: string;
}

export interface NarrowbandDataAnswer {
  data: Readonly<Record<string, readonly VANarrowbandDataPoint[]>>;
}

const name = `${prefix}FETCH_VA_NB_DATA`;

export const FetchVANBDataActions = {
  fetchVANBData: action(
    `${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, payload: NarrowbandDataRequest, requestId?: number) => ({
      slug,
      deviceID,
      payload,
      requestId,
    }),
  ),
  fetchVANBDataSuccess: action(
    `${name}_SUCCESS`,
    (response: NarrowbandDataAnswer, deviceID: string, requestId?: number) => ({ response, deviceID, requestId }),
  ),
  fetchVANBDataFailure: action(
    `${name}_FAILURE`,
    (error: string | undefined, deviceID: string, requestId?: number) => ({ error, deviceID, requestId }),
  ),
  resetFetchVANBData: action(name),
};
const Actions = FetchVANBDataActions;
type Request = ReturnType<typeof Actions.fetchVANBData>;

const getData = ({ slug, deviceID, payload }: Request) =>
  httpGet<NarrowbandDataAnswer>(`orgs/${slug}/devices/${deviceID}/datapoints/narrowband_data`, {
    ...payload,
    dpids: payload.dpids.join(','),
  });

function* fetchData(request: Request) {
  const response = yield* call(getData, request);
  yield* put(Actions.fetchVANBDataSuccess(response, String(request.deviceID), request.requestId));
}

export const watchFetchVANBDataSaga = answerEvery(Actions.fetchVANBData, fetchData, {
  onError: tellAndFail('fetching narrowband data', (error, { deviceID, requestId }: Request) =>
    Actions.fetchVANBDataFailure(reasonOf(error), String(deviceID), requestId),
  ),
});
