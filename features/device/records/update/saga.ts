import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPut, removeProgressFor, safeSaga, showAPIErrorToast, showProgressFor, toast } from '@/core/http';
import { deviceDetailsActions } from '../details/details';
import { type DeviceSettingsUpdateRequest, DeviceSettingsAction as Actions } from './actions';
import { callsFor } from './calls';

const { type: progressId } = Actions.updateDeviceCPM;

const successText = ({ isPowertrain, isShowProgress }: DeviceSettingsUpdateRequest): string | undefined => {
  if (isPowertrain) return 'This setting will apply to all other devices in the powertrain!';
  return isShowProgress ? 'Device Details Updated Successfully!' : undefined;
};

/** Sends the calls one after another. If one is refused, the changes of those before it stay. */
function* sendInTurn(request: DeviceSettingsUpdateRequest) {
  let answer: unknown;
  for (const send of callsFor(request)) answer = yield* call(send);
  return answer;
}

/** Throws when the cloud refuses, so that the caller can deal with it. */
export function* changeDeviceSettings(request: DeviceSettingsUpdateRequest) {
  const answer = yield* sendInTurn(request);
  const text = successText(request);
  if (text) yield* put(toast({ title: 'Success', message: text, kind: 'success' }));
  yield* put(Actions.updateDeviceSettingsSuccess(request, answer));
  // Open details fetch the sensor again.
  yield* put(deviceDetailsActions.resetDeviceDetails());
}

function* updateSettings({ payload: request }: ReturnType<typeof Actions.updateDeviceSettings>) {
  const { isShowProgress } = request;
  try {
    if (isShowProgress) yield* put(showProgressFor(progressId));
    yield* changeDeviceSettings(request);
  } catch (error) {
    if (isShowProgress) yield* showAPIErrorToast(error);
    yield* put(Actions.updateDeviceSettingsFailure(request, error));
  } finally {
    if (isShowProgress) yield* put(removeProgressFor(progressId));
  }
}

const putCPM = ({ slug, deviceId, payloadObj }: ReturnType<typeof Actions.updateDeviceCPM>['payload']) =>
  httpPut<{ message?: string }>(`orgs/${slug}/devices/${deviceId}/narrowband/cpm`, payloadObj);

function* updateCPM({ payload }: ReturnType<typeof Actions.updateDeviceCPM>) {
  const { message } = yield* call(putCPM, payload);
  if (message) yield* put(toast({ title: 'Success', message, kind: 'success' }));
}

export function* watchDeviceDetailsUpdateSaga() {
  const options = { progressId, showProgress: true, showAPIErrorToast: true };
  yield* takeEvery(Actions.updateDeviceSettings.type, safeSaga(updateSettings));
  yield* takeEvery(Actions.updateDeviceCPM.type, safeSaga(updateCPM, options));
}
