// Gives the sensor its one-time code, once the cloud knows how it is mounted. Neither code nor password is logged.
import { all, put, take, takeLatest } from 'typed-redux-saga';
import { settings } from '@/core/config/settings';
import type { StoreAction } from '@/core/reducer';
import { OrientationUploadHandlerActions as Orientation } from '@/features/device/field-capture/public';
import { D2M, M2D } from '@/framework/ble/public';
import { RequestProvisionActions as Cloud } from '../cloud/actions';
import { ask } from '../cloud/answers';
import { NetworkType } from '../cloud/types';
import { askSensor, type SensorAnswer } from '../messages/askSensor';
import { factoryResetDevice } from '../messages/messages';
import { getReadWriteWrapperErrorMessage } from '../messages/sensorFailures';
import type { SetUpFailure } from '../validity/actions';
import { RequestProvisionDeviceHandlerActions as actions, type RequestProvisionParams } from './actions';

const commandFailed = (errorMessage: string): SetUpFailure => ({
  errorTitle: 'Provision command failed',
  errorMessage,
});

const isUploaded = (slug: string, deviceId: number) => (action: StoreAction) => {
  if (action.type !== Orientation.uploadOfflineOrientationDone.type) return false;
  console.info('Waiting for orientation upload DONE action before sending OTP to the device');
  const done = action as ReturnType<typeof Orientation.uploadOfflineOrientationDone>;
  return done.deviceId === deviceId && done.slug === slug;
};

/** A failed upload is tried again later; the sensor needn't wait for that. */
function* uploadOrientation(params: RequestProvisionParams) {
  const { deviceId, slug, orientationId, profileUUID, profileDownloadObj } = params;
  const immediateUploadProfileDetails = { profileUUID, profileDownloadObj };
  const upload = { deviceId, slug, orientationId, immediateUploadProfileDetails };
  // It may be done before the next step of this workflow.
  yield* all([take(isUploaded(slug, deviceId)), put(Orientation.uploadOfflineOrientation(upload))]);
  console.info('Profile uploaded, proceeding to send OTP to the device');
}

const configFor = (params: RequestProvisionParams, otp: string) => {
  const { deviceNetworkType, wifiDetails, orgUUID, deviceId } = params;
  const isWiFi = deviceNetworkType === NetworkType.WIFI;
  if (isWiFi && !wifiDetails) console.warn('No WiFi details received to send to the device for prov config!');
  return {
    request_type: M2D.provCfg,
    prov_otp: otp,
    rest_url: `${settings.DEVICE_URL}devices/provision`,
    org_uuid: orgUUID,
    device_id: deviceId,
    ...(isWiFi && wifiDetails ? { wifi: wifiDetails } : {}),
  };
};

const failureOf = (answer: SensorAnswer): SetUpFailure | undefined => {
  if (answer.kind) return commandFailed(getReadWriteWrapperErrorMessage(answer.kind, answer.error, 'provision'));
  const { reply } = answer;
  if (reply?.response_type !== D2M.provCfg) return commandFailed(factoryResetDevice);
  if (!reply.result) return commandFailed(`Received invalid data from the sensor. \n\n${factoryResetDevice}`);
  if (reply.result.error_code === 0) return undefined;
  console.warn('provCfg json result error code = ', reply.result.error_code);
  return commandFailed(factoryResetDevice);
};

function* provision(params: RequestProvisionParams) {
  const { slug, deviceId, serialNumber } = params;
  const answer = yield* ask(
    Cloud.requestProvisionDevice({ slug, data: { device_id: deviceId, device_serial: serialNumber } }),
    Cloud.handleRequestProvisionDeviceSuccess,
    Cloud.handleRequestProvisionDeviceFailure,
  );
  if (answer.type === Cloud.handleRequestProvisionDeviceFailure.type) return { errorMessage: answer.error };
  const otp = answer.payload?.otp;
  if (!otp) return { errorTitle: 'Failed to validate the sensor', errorMessage: 'Please try again.' };
  yield* uploadOrientation(params);
  return failureOf(
    yield* askSensor({ data: configFor(params, otp), dataType: 'json', swModuleType: 'Prov', retryCount: 3 }),
  );
}

function* requestProvisionHandler(params: ReturnType<typeof actions.initRequestProvisionHandler>) {
  const failure: SetUpFailure | undefined = yield* provision(params);
  if (failure) console.warn('Request provision device handler failure:', failure.errorTitle, failure.errorMessage);
  yield* put(failure ? actions.requestProvisionHandlerFailure(failure) : actions.requestProvisionHandlerSuccess());
}

export function* watchRequestProvisionDeviceHandlerSaga() {
  yield* takeLatest(actions.initRequestProvisionHandler.type, requestProvisionHandler);
}
