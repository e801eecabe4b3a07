// The device in the cloud that the sensor belongs to from now on: a chosen one or a new one.
import { put, take } from 'typed-redux-saga';
import { showToast } from '@/core/feedback/toasts';
import { ask } from '../cloud/answers';
import { NetworkType, type WiFiDetails } from '../cloud/types';
import { CreateDeviceHandlerActions as Creation, type LinkResult } from '../creation/actions';
import { LinkTypeSubmoduleActions as Link } from '../linkType/actions';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { WiFiSubmoduleActions as WiFi } from '../wifi/actions';
import type { StartProvMasterControllerParams } from './actions';
import { fail } from './fail';

export interface CheckedSensor {
  serialNumber: string;
  deviceType: string;
  deviceNetworkType: NetworkType;
  deviceTypeUUIDFromDevice: string;
}

type Linked = LinkResult & { wifiDetails?: WiFiDetails };

export const takeNetwork = () => take<ReturnType<typeof WiFi.submitWiFiConfig>>(WiFi.submitWiFiConfig.type);

/** An answer to the form for new devices; a network that was left out is asked for again. */
function* takeForm(deviceNetworkType: NetworkType) {
  while (true) {
    type Submit = ReturnType<typeof Creation.submitCreateDeviceHandler>;
    const submit = yield* take<Submit>(Creation.submitCreateDeviceHandler.type);
    if (deviceNetworkType !== NetworkType.WIFI) return { submit };
    const details = submit.data.network_details.network_config[0]?.details;
    if (details?.ssid) {
      const wifiDetails = details as WiFiDetails;
      yield* put(WiFi.submitWiFiConfig(wifiDetails, submit.remember ?? false));
      return { submit, wifiDetails };
    }
    yield* put(showToast('Empty WiFi Details', 'Please re-select the WiFi Access point', 'error'));
  }
}

function* createNew({ slug }: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const { deviceType, deviceNetworkType } = sensor;
  const profiles = yield* ask(
    Creation.initGetDeviceProfiles({ slug, deviceType }),
    Creation.createDeviceHandlerGetDeviceProfilesSuccess,
    Creation.createDeviceHandlerGetDeviceProfilesError,
  );
  if (profiles.type === Creation.createDeviceHandlerGetDeviceProfilesError.type)
    yield* fail('Unable to fetch device profiles', profiles.error);
  while (true) {
    const { submit, wifiDetails } = yield* takeForm(deviceNetworkType);
    const created = yield* ask(
      Creation.initCreateDeviceHandler({ slug: submit.slug, data: submit.data }),
      Creation.createDeviceHandlerSuccess,
      Creation.createDeviceHandlerFailure,
    );
    if (created.type === Creation.createDeviceHandlerSuccess.type) return { ...created, wifiDetails };
    console.warn('Error while creating the device');
    yield* put(showToast('Error while creating the device', created.error, 'error'));
  }
}

const linkFailureTitles: Partial<Record<ProvisionLinkType, string>> = {
  [ProvisionLinkType.ATTACH_DEVICE]: 'Error in Attaching the Device',
  [ProvisionLinkType.REPLACE_DEVICE]: 'Error in Replacing the Device',
};

function* chooseNetwork(linkType: ProvisionLinkType) {
  console.info(`Initiating 3.1. WiFi Submodule for WiFi device type for ProvisionLinkType = ${linkType}`);
  yield* put(WiFi.getSSIDList());
  const { wifiDetails } = yield* takeNetwork();
  console.info('WiFi Submodule done');
  return wifiDetails;
}

function* linkChosen(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const { provisionLinkType, softDeviceId, locationPromise, slug } = params;
  if (!softDeviceId)
    return yield* fail('Invalid sensor ID', 'Received invalid sensor ID from the cloud. Please try again.');
  const isWiFi = sensor.deviceNetworkType === NetworkType.WIFI;
  const wifiDetails = isWiFi ? yield* chooseNetwork(provisionLinkType) : undefined;
  console.info(`Initiating 3.2. Link Type Submodule for ProvisionLinkType = ${provisionLinkType}`);
  const { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice } = sensor;
  const own = { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice };
  const answer = yield* ask(
    Link.initiateLinkTypeSubmodule({ ...own, provisionLinkType, locationPromise, slug, softDeviceId, wifiDetails }),
    Link.linkTypeSubmoduleSuccess,
    Link.linkTypeSubmoduleFailure,
  );
  if (answer.type === Link.linkTypeSubmoduleFailure.type)
    return yield* fail(linkFailureTitles[provisionLinkType] ?? 'Unknown error', answer.error);
  console.info('Link type submodule done, proceeding to the next module');
  return { ...answer, wifiDetails };
}

export function* linkDevice(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const isNew = params.provisionLinkType === ProvisionLinkType.NEW_DEVICE;
  const linked: Linked = isNew ? yield* createNew(params, sensor) : yield* linkChosen(params, sensor);
  const { deviceId, orgUUID, wifiDetails } = linked;
  if (!deviceId)
    return yield* fail('Invalid sensor ID', 'Received invalid device id from the cloud. Please try again.');
  if (!orgUUID) return yield* fail('Invalid sensor org details', 'Please try again.');
  return { deviceId, orgUUID, wifiDetails };
}
