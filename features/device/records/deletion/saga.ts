import { call, put, takeLatest } from 'typed-redux-saga';
import { httpDelete, safeSaga, toast } from '@/core/http';
import { DeleteDeviceActions as Actions } from './actions';

const deleteFromCloud = ({ slug, deviceId }: { slug: string; deviceId: number | string }) =>
  httpDelete(`orgs/${slug}/devices/${deviceId}?force_delete=true`);

/** The sensor leaves the lists when the device service tells everybody. */
function* deleteDevice({ payload }: ReturnType<typeof Actions.deleteDeviceProgress>) {
  yield* call(deleteFromCloud, payload);
  yield* put(Actions.deleteDeviceSuccess());
  yield* put(toast({ title: 'Success', message: 'Device deleted successfully!', kind: 'success' }));
}

function* deleteDeviceFailed() {
  yield* put(Actions.deleteDeviceFailure());
}

export function* watchDeleteDeviceSaga() {
  const { type } = Actions.deleteDeviceProgress;
  const options = { progressId: type, showProgress: true, showAPIErrorToast: true, onError: deleteDeviceFailed };
  yield* takeLatest(type, safeSaga(deleteDevice, options));
}
