// The device in the cloud that the sensor belongs to from now on: a chosen one or a new one.
import { put, take } from 'typed-redux-saga';
import { toast } from '@/core/feedback/toasts';
import { NetworkType, type WiFiDetails } from '../cloud/types';
import { CreateDeviceHandlerActions as Creation, type CreateDeviceParams, type LinkResult } from '../creation/actions';
import { createNewDevice, getDeviceProfiles } from '../creation/saga';
import { linkSensor } from '../linkType/saga';
import { SetUpFailure, titled } from '../step';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { WiFiSubmoduleActions as WiFi } from '../wifi/actions';
import type { StartProvMasterControllerParams } from './actions';

export interface CheckedSensor {
  serialNumber: string;
  deviceType: string;
  deviceNetworkType: NetworkType;
  deviceTypeUUIDFromDevice: string;
}

/**
 * Both fields of the link result are optional, which is why linkDevice checks them before it
 * returns.
 */
type Linked = LinkResult & { wifiDetails?: WiFiDetails };

/**
 * Sees only submissions dispatched after it has begun to wait; an earlier one is not replayed.
 */
export const takeNetwork = () => take<ReturnType<typeof WiFi.submitWiFiConfig>>(WiFi.submitWiFiConfig.type);

/** Waits for the form for a new device. For WiFi sensors it waits again until a network was chosen. */
function* takeForm(deviceNetworkType: NetworkType) {
  while (true) {
    type Submit = ReturnType<typeof Creation.submitCreateDeviceHandler>;
    const submit = yield* take<Submit>(Creation.submitCreateDeviceHandler.type);
    if (deviceNetworkType !== NetworkType.WIFI) return { submit };
    // Only the first network of the form counts. With an empty list this is undefined, which leads
    // to the toast and another wait, just like a missing SSID.
    const details = submit.data.network_details.network_config[0]?.details;
    if (details?.ssid) {
      const wifiDetails = details as WiFiDetails;
      // The form already holds the network, so it is submitted on the installer's behalf, and this
      // path needs no takeNetwork.
      yield* put(WiFi.submitWiFiConfig(wifiDetails, submit.remember ?? false));
      return { submit, wifiDetails };
    }
    const message = 'Please re-select the WiFi Access point';
    yield* put(toast({ title: 'Empty WiFi Details', message, kind: 'error' }));
  }
}

/** Returns undefined when the cloud refuses the device, so that the installer can correct the form. */
function* tryToCreate(params: CreateDeviceParams) {
  try {
    return yield* createNewDevice(params);
  } catch (error) {
    // Only a SetUpFailure gives the installer another try. Anything else is passed on and ends the
    // run.
    if (!(error instanceof SetUpFailure)) throw error;
    console.warn('Error while creating the device');
    yield* put(toast({ title: 'Error while creating the device', message: error.message, kind: 'error' }));
    return undefined;
  }
}

function* createNew({ slug }: StartProvMasterControllerParams, { deviceType, deviceNetworkType }: CheckedSensor) {
  // Fetched once, before the first form is awaited. A failure here is not caught in the loop
  // below, so it ends the run instead of asking for the form again.
  yield* titled('Unable to fetch device profiles', getDeviceProfiles({ slug, deviceType }));
  while (true) {
    const { submit, wifiDetails } = yield* takeForm(deviceNetworkType);
    const created = yield* tryToCreate({ slug: submit.slug, data: submit.data });
    // The network comes from the same submission that the cloud accepted. If a form with network A
    // is refused and the next one with network B succeeds, B is returned.
    if (created) return { ...created, wifiDetails };
  }
}

/**
 * Only the kinds that reach linkChosen with a title of their own: new devices take the other
 * branch of linkDevice, and run sends WiFi reprovisioning elsewhere.
 */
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
  // Checked before the network is asked for, so that the installer doesn't choose one in vain. An
  // ID of 0 is refused as well.
  if (!softDeviceId)
    throw new SetUpFailure('Received invalid sensor ID from the cloud. Please try again.', 'Invalid sensor ID');
  const isWiFi = sensor.deviceNetworkType === NetworkType.WIFI;
  // Sensors with another type of network skip the choice, and their wifiDetails stay undefined
  // through the rest of the set-up.
  const wifiDetails = isWiFi ? yield* chooseNetwork(provisionLinkType) : undefined;
  console.info(`Initiating 3.2. Link Type Submodule for ProvisionLinkType = ${provisionLinkType}`);
  const { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice } = sensor;
  const own = { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice };
  const linked = yield* titled(
    linkFailureTitles[provisionLinkType] ?? 'Unknown error',
    linkSensor({ ...own, provisionLinkType, locationPromise, slug, softDeviceId, wifiDetails }),
  );
  console.info('Link type submodule done, proceeding to the next module');
  return { ...linked, wifiDetails };
}

/**
 * Both branches end in the same shape, so the rest of the run needn't know whether the device was
 * created or chosen. The checks below turn the optional IDs into certain ones: a missing or zero
 * device ID, or a missing organisation, stops the set-up before the sensor is provisioned.
 */
export function* linkDevice(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const isNew = params.provisionLinkType === ProvisionLinkType.NEW_DEVICE;
  const linked: Linked = isNew ? yield* createNew(params, sensor) : yield* linkChosen(params, sensor);
  const { deviceId, orgUUID, wifiDetails } = linked;
  if (!deviceId)
    throw new SetUpFailure('Received invalid device id from the cloud. Please try again.', 'Invalid sensor ID');
  if (!orgUUID) throw new SetUpFailure('Please try again.', 'Invalid sensor org details');
  return { deviceId, orgUUID, wifiDetails };
}
