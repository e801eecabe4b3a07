import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPost, safeSaga, showToast } from '@/core/http';
import { rebootDeviceActions as Actions, type RebootRequest } from './actions';

const postReboot = ({ slug, device_id, params }: RebootRequest) =>
  httpPost<object>(`orgs/${slug}/devices/${device_id}/actions`, params);

/** Success means that the command is accepted: the sensor hears of it at its next contact. */
function* reboot({ payload }: ReturnType<typeof Actions.rebootDevice>) {
  const answer = yield* call(postReboot, payload);
  yield* put(showToast('Success', 'Device reboot command sent', 'success'));
  yield* put(Actions.rebootDeviceSuccess(answer));
}

function* rebootFailed(error: unknown) {
  yield* put(showToast('Error', 'Failed to reboot device', 'error', true));
  yield* put(Actions.rebootDeviceFailure(error));
}

export function* watchRebootDeviceSaga() {
  const options = { progressId: 'REBOOT_DEVICE', showProgress: true, onError: rebootFailed };
  yield* takeEvery(Actions.rebootDevice.type, safeSaga(reboot, options));
}
