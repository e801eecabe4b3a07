// The sensor has all it needs and finishes by itself: tells the cloud and the installer.
import { put, takeLatest } from 'typed-redux-saga';
import { showToast, TOAST_PROVISIONING } from '@/core/feedback/toasts';
import { ProvisionDeviceActions as InProgress } from '../cloud/actions';
import { ask } from '../cloud/answers';
import { ProvisionDeviceHandlerActions as actions } from './actions';

/** Pushes about the same sensor replace it. */
const underWay = (deviceId: number) =>
  showToast(
    'Sensor provisioning in process',
    'It may take 5 to 7 minutes. You will be notified when provisioning is complete.',
    'success',
    false,
    20_000,
    undefined,
    `${TOAST_PROVISIONING}${deviceId}`,
  );

export function* provisionDeviceHandlerSaga({ slug, deviceId }: ReturnType<typeof actions.initProvisionDeviceHandler>) {
  const answer = yield* ask(
    InProgress.provisioningInProgressApiCall({ slug, reqObj: { device_id: deviceId } }),
    InProgress.handleProvisioningInProgressSuccess,
    InProgress.handleProvisioningInProgressFailure,
  );
  if (answer.type === InProgress.handleProvisioningInProgressFailure.type) {
    console.warn('Provision device handler failure: provision in progress error:', answer.error);
    yield* put(actions.provisionDeviceHandlerFailure(answer.error));
    return;
  }
  yield* put(underWay(deviceId));
  yield* put(actions.provisionDeviceHandlerSuccess());
}

export function* watchProvisionDeviceHandlerSaga() {
  yield* takeLatest(actions.initProvisionDeviceHandler.type, provisionDeviceHandlerSaga);
}
