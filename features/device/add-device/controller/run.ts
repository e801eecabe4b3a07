// One set-up, from the connected sensor to one that finishes by itself.
import { all, call, put } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import { insertDevice } from '@/framework/offline/devices';
import { completeProvisioning, provisioned } from '../completion/saga';
import { forgetGivenCode, type GivenCode } from '../givenCode';
import { getDeviceNetworkType } from '../messages/networkType';
import { provisionSensor, uploadOrientation } from '../requestProvision/saga';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { ProvisionMasterControllerActions as actions, type StartProvMasterControllerParams } from './actions';
import { changeNetwork } from './changeNetwork';
import { checkRegistration, checkValidity, findTypeUUID } from './checks';
import { type CheckedSensor, linkDevice } from './linkDevice';

interface SensorWithCode extends GivenCode {
  /** The cloud has let it in already. */
  isAtWork: boolean;
}

/** Its photos and its orientation are uploaded before those of others. */
function* noteForUploads(deviceId: number, serialNumber: string, orgUUID: string, slug: string) {
  try {
    yield* call(() => insertDevice(deviceId, serialNumber, orgUUID, slug, 'HIGH'));
  } catch (error) {
    VTBugsnag.notify(`Failed to insert device data in the DB: ${JSON.stringify(describeError(error))}`);
  }
}

function* setUpSensor(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const { slug, orientationId, profileUUID } = params;
  const { serialNumber, deviceType, deviceNetworkType } = sensor;
  yield* checkRegistration(slug, serialNumber, deviceType);
  const { deviceId, orgUUID, wifiDetails } = yield* linkDevice(params, sensor);
  yield* noteForUploads(deviceId, serialNumber, orgUUID, slug);
  console.info('Initiating 5. Request Provision Device Handler');
  const own = { slug, deviceId, serialNumber, deviceNetworkType, orgUUID, wifiDetails };
  yield* provisionSensor({ ...own, orientationId, profileUUID });
  console.info('Request Provision Device Handler done, proceeding to next module');
  return { deviceId, serialNumber, orgUUID, isAtWork: false };
}

/** The link of the last try was lost after the sensor had taken its code, and it is at work by now. */
function* recogniseSensor(params: StartProvMasterControllerParams, given: GivenCode) {
  const { slug, orientationId, profileUUID } = params;
  console.info('The last try has set this sensor up already');
  // It may have been chosen anew since.
  yield* uploadOrientation({ deviceId: given.deviceId, slug, orientationId, profileUUID });
  return { ...given, isAtWork: true };
}

/** Returns nothing for a sensor that only got another network. */
export function* run(params: StartProvMasterControllerParams) {
  const deviceTypeUUIDFromDevice = yield* findTypeUUID(params);
  const { serialNumber, deviceType, given } = yield* checkValidity(params, deviceTypeUUIDFromDevice);
  const deviceNetworkType = getDeviceNetworkType(deviceType);
  const sensor = { serialNumber, deviceType, deviceNetworkType, deviceTypeUUIDFromDevice };
  if (params.provisionLinkType !== ProvisionLinkType.WIFI_REPROVISION)
    return given ? yield* recogniseSensor(params, given) : yield* setUpSensor(params, sensor);
  yield* changeNetwork(params, sensor);
  return undefined;
}

/** The sensor has all that it needs: whether its link still stands doesn't matter any more. */
export function* conclude({ slug, photosData }: StartProvMasterControllerParams, sensor?: SensorWithCode) {
  if (!sensor) {
    yield* put(actions.provisionMasterControllerSuccess());
    return;
  }
  const { deviceId, serialNumber, orgUUID, isAtWork } = sensor;
  console.info('Initiating 6. Provision Handler');
  if (isAtWork) yield* put(provisioned(deviceId, serialNumber));
  else yield* completeProvisioning(slug, deviceId, serialNumber);
  forgetGivenCode();
  // Together: the screen resets the controller as soon as it sees the success, and the photos must not get lost.
  yield* all([
    put(actions.provisionMasterControllerSuccess({ deviceID: deviceId, serialNumber, orgUUID })),
    put(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug })),
  ]);
  console.info('Provision Handler(final step) done, stopping master controller');
}
