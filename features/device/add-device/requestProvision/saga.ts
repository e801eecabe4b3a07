// Gives the sensor its one-time code, once the cloud knows how it is mounted. Neither code nor password is logged.
import { settings } from '@/core/config/settings';
import { uploadOrientationAtOnce } from '@/features/device/field-capture/public';
import { M2D } from '@/framework/ble/public';
import { requestProvision } from '../cloud/requests';
import { NetworkType } from '../cloud/types';
import { forgetGivenCode, noteGivenCode } from '../givenCode';
import { factoryResetDevice } from '../messages/messages';
import { tellSensor } from '../messages/tellSensor';
import { SetUpFailure, step } from '../step';
import { RequestProvisionDeviceHandlerActions as actions, type RequestProvisionParams } from './actions';

type OrientationParams = Pick<RequestProvisionParams, 'deviceId' | 'slug' | 'orientationId' | 'profileUUID'>;

/** A failed upload is tried again later; the sensor needn't wait for that. */
export function* uploadOrientation(params: OrientationParams) {
  const { deviceId, slug, orientationId, profileUUID } = params;
  yield* uploadOrientationAtOnce({ deviceId, slug, orientationId, profileUUID });
  console.info('Orientation settled, proceeding to the next step');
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

const command = { name: 'provision', title: 'Provision command failed' };

function* configureSensor(params: RequestProvisionParams, otp: string) {
  const data = configFor(params, otp);
  const { result } = yield* tellSensor({ data, dataType: 'json', swModuleType: 'Prov', retryCount: 3 }, command);
  if (!result)
    throw new SetUpFailure(`Received invalid data from the sensor. \n\n${factoryResetDevice}`, command.title);
  if (result.error_code === 0) return;
  console.warn('provCfg json result error code = ', result.error_code);
  forgetGivenCode();
  throw new SetUpFailure(factoryResetDevice, command.title);
}

function* provision(params: RequestProvisionParams) {
  const { slug, deviceId, serialNumber } = params;
  const answer = yield* requestProvision({ slug, data: { device_id: deviceId, device_serial: serialNumber } });
  if (!answer?.otp) throw new SetUpFailure('Please try again.', 'Failed to validate the sensor');
  yield* uploadOrientation(params);
  noteGivenCode(params);
  yield* configureSensor(params, answer.otp);
}

export const provisionSensor = (params: RequestProvisionParams) =>
  step({
    begins: actions.initRequestProvisionHandler(params),
    work: () => provision(params),
    succeeds: () => actions.requestProvisionHandlerSuccess(),
    fails: ({ title, message }) => actions.requestProvisionHandlerFailure({ errorTitle: title, errorMessage: message }),
  });
