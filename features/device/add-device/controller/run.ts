// One set-up, from the connected sensor to one that finishes by itself.
import { all, call, put } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import { insertDevice } from '@/framework/offline/devices';
import { completeProvisioning } from '../completion/saga';
import { getDeviceNetworkType } from '../messages/networkType';
import type { RequestProvisionParams } from '../requestProvision/actions';
import { provisionSensor } from '../requestProvision/saga';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { ProvisionMasterControllerActions as actions, type StartProvMasterControllerParams } from './actions';
import { changeNetwork } from './changeNetwork';
import { checkRegistration, checkValidity, findTypeUUID } from './checks';
import { linkDevice } from './linkDevice';

/** Its photos and its orientation are uploaded before those of others. */
function* noteForUploads(deviceId: number, serialNumber: string, orgUUID: string, slug: string) {
  try {
    yield* call(() => insertDevice(deviceId, serialNumber, orgUUID, slug, 'HIGH'));
  } catch (error) {
    VTBugsnag.notify(`Failed to insert device data in the DB: ${JSON.stringify(describeError(error))}`);
  }
}

function* handOver(details: RequestProvisionParams) {
  console.info('Initiating 5. Request Provision Device Handler');
  yield* provisionSensor(details);
  console.info('Request Provision Device Handler done, proceeding to next module');
  console.info('Initiating 6. Provision Handler');
  yield* completeProvisioning(details.slug, details.deviceId);
}

export function* run(params: StartProvMasterControllerParams) {
  const { slug, provisionLinkType, orientationId, profileUUID, profileDownloadObj, photosData } = params;
  const deviceTypeUUIDFromDevice = yield* findTypeUUID(params);
  const { serialNumber, deviceType } = yield* checkValidity(params, deviceTypeUUIDFromDevice);
  const deviceNetworkType = getDeviceNetworkType(deviceType);
  const sensor = { serialNumber, deviceType, deviceNetworkType, deviceTypeUUIDFromDevice };
  if (provisionLinkType === ProvisionLinkType.WIFI_REPROVISION) {
    yield* changeNetwork(params, sensor);
    yield* put(actions.provisionMasterControllerSuccess());
    return;
  }
  yield* checkRegistration(slug, serialNumber, deviceType);
  const { deviceId, orgUUID, wifiDetails } = yield* linkDevice(params, sensor);
  yield* noteForUploads(deviceId, serialNumber, orgUUID, slug);
  const own = { slug, deviceId, serialNumber, deviceNetworkType, orgUUID, wifiDetails };
  yield* handOver({ ...own, orientationId, profileUUID, profileDownloadObj });
  // Together: the screen resets the controller as soon as it sees the success, and the photos must not get lost.
  yield* all([
    put(actions.provisionMasterControllerSuccess({ deviceID: deviceId, serialNumber, orgUUID })),
    put(UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId, slug })),
  ]);
  console.info('Provision Handler(final step) done, stopping master controller');
}
