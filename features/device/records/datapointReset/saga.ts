import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPatch, safeSaga, toast } from '@/core/http';
import { datapointActions } from '../datapoints/actions';
import { ResetDatapointActions as Actions } from './actions';

/** Also for the upload of battery changes that were noted without network. */
export const callResetDatapointAPI = (
  slug: string,
  deviceId: number | string,
  dpid: number | string,
  reset_value: number,
) =>
  httpPatch(
    `orgs/${slug}/devices/${deviceId}/derived_datapoints/${dpid}`,
    { reset_value },
    { count: 3, timeoutMs: 10_000, delay: 1000 },
  );

function* resetDatapoint({ payload }: ReturnType<typeof Actions.resetDatapointProgress>) {
  const { slug, deviceId, dpid, resetValue } = payload;
  yield* call(callResetDatapointAPI, slug, deviceId, dpid, resetValue);
  yield* put(Actions.resetDatapointSuccess(slug, deviceId));
  yield* put(toast({ title: 'Success', message: 'Battery status updated successfully', kind: 'success' }));
  if (payload.isCallFetchDatapointAfterSuccess) yield* put(datapointActions.fetchDatapoints({ slug, deviceId }));
}

function* resetFailed() {
  yield* put(Actions.resetDatapointFailure());
}

export function* watchResetDatapointSaga() {
  const { type } = Actions.resetDatapointProgress;
  const options = { progressId: type, showAPIErrorToast: true, onError: resetFailed };
  yield* takeEvery(type, safeSaga(resetDatapoint, options));
}
