import { call, put, takeEvery } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import { httpGet, safeSaga } from '@/core/http';
import type { DeviceRecord } from '@/core/records/device';
import { deviceShape } from '@/core/records/shapes';
import { selectState } from '@/core/store';
import { deviceDetailsActions as Actions } from './actions';
import { selectDeviceDetails } from './selectors';

/** Also for flows that need a fresh record and leave the open details alone. */
export const getDeviceDetails = async ({ slug, deviceId }: { slug: string; deviceId: number | string }) => {
  const answer = await httpGet<unknown>(`orgs/${slug}/devices/${deviceId}`, null, { count: 3, timeoutMs: 30_000 });
  return recordOf<DeviceRecord>(answer, deviceShape);
};

function* fetchDetails({ payload }: ReturnType<typeof Actions.fetchDeviceDetails>) {
  yield* put(Actions.deviceDetailsSuccess(yield* call(getDeviceDetails, payload)));
}

/** The failure of an older request says nothing about the sensor on screen. */
function* fetchDetailsFailed(_: unknown, { payload }: ReturnType<typeof Actions.fetchDeviceDetails>) {
  const { slug, deviceId } = yield* selectState(selectDeviceDetails);
  if (slug === payload.slug && deviceId === payload.deviceId) yield* put(Actions.deviceDetailsFailure());
}

export function* watchDeviceDetails() {
  const { type } = Actions.fetchDeviceDetails;
  const outdatedBy = [Actions.resetDeviceDetails.type];
  const options = {
    progressId: type,
    showProgress: true,
    showAPIErrorToast: true,
    outdatedBy,
    onError: fetchDetailsFailed,
  };
  yield* takeEvery(type, safeSaga(fetchDetails, options));
}
