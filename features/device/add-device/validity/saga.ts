import { put, takeLatest } from 'typed-redux-saga';
import { D2M } from '@/framework/ble/public';
import { askSensor } from '../messages/askSensor';
import { factoryResetDevice } from '../messages/messages';
import { getReadWriteWrapperErrorMessage } from '../messages/sensorFailures';
import { DeviceValidityCheckerActions as actions } from './actions';
import { checkDeviceInfo } from './checkDeviceInfo';
import { deviceInfoRequest, type DevInfoResponse } from './devInfo';

const errorTitle = 'Sensor Info command failed';
const busy = 'The device is busy, please try again after 10 minutes.';

export function* deviceValidityChecker(params: ReturnType<typeof actions.checkDeviceValidity>) {
  const answer = yield* askSensor(deviceInfoRequest);
  if (answer.kind) {
    const errorMessage = getReadWriteWrapperErrorMessage(answer.kind, answer.error, 'sensor info', busy);
    console.error(`Error in Provisioning module R/W: ${errorMessage}`);
    yield* put(actions.deviceValidityCheckFailure({ errorTitle, errorMessage }));
    return;
  }
  if (answer.reply?.response_type !== D2M.devinfo) {
    console.error('Sent request type to the device and received response type from the device did not match.');
    yield* put(actions.deviceValidityCheckFailure({ errorTitle, errorMessage: factoryResetDevice }));
    return;
  }
  const result = checkDeviceInfo(
    answer.reply as DevInfoResponse,
    params.provisionLinkType,
    params.deviceTypeFromDevice,
    params.deviceTypeUUIDFromDevice,
    params.serialNumberFromSettingsState,
    params.deviceTypeUUIDFromSoftDeviceInfo,
  );
  const isRefused = 'errorMessage' in result;
  if (isRefused) console.warn('The sensor was refused:', result.errorMessage);
  yield* put(isRefused ? actions.deviceValidityCheckFailure(result) : actions.deviceValidityCheckSuccess(result));
}

export function* watchDeviceValidityCheckerSaga() {
  yield* takeLatest(actions.checkDeviceValidity.type, deviceValidityChecker);
}
