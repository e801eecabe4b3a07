import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPost, safeSaga, toast } from '@/core/http';
import { rebootDeviceActions as Actions, type RebootRequest } from './actions';

const postReboot = ({ slug, device_id, params }: RebootRequest) =>
  httpPost<object>(`orgs/${slug}/devices/${device_id}/actions`, params);

/** Success means that the command is accepted: the sensor hears of it at its next contact. */
function* reboot({ payload }: ReturnType<typeof Actions.rebootDevice>) {
  const answer = yield* call(postReboot, payload);
  yield* put(toast({ title: 'Success', message: 'Device reboot command sent', kind: 'success' }));
  yield* put(Actions.rebootDeviceSuccess(answer));
}

function* rebootFailed(error: unknown) {
  yield* put(toast({ title: 'Error', message: 'Failed to reboot device', kind: 'error' }));
  yield* put(Actions.rebootDeviceFailure(error));
}

export function* watchRebootDeviceSaga() {
  const options = { progressId: 'REBOOT_DEVICE', showProgress: true, onError: rebootFailed };
  yield* takeEvery(Actions.rebootDevice.type, safeSaga(reboot, options));
}
