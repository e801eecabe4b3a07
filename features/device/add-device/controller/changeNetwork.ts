// A sensor that is set up already gets another network. A refused one is simply chosen again.
import { put } from 'typed-redux-saga';
import type { LinkTypeParams } from '../linkType/actions';
import { linkSensor } from '../linkType/saga';
import { SetUpFailure } from '../step';
import { WiFiSubmoduleActions as WiFi } from '../wifi/actions';
import type { StartProvMasterControllerParams } from './actions';
import { type CheckedSensor, takeNetwork } from './linkDevice';

/**
 * Turns a refusal into false, so that the loop in changeNetwork can ask again instead of ending
 * the run.
 */
function* isTaken(params: LinkTypeParams) {
  try {
    yield* linkSensor(params);
    return true;
  } catch (error) {
    // Only a SetUpFailure counts as a refusal. Other errors must leave the loop, or it would go on
    // asking for a network.
    if (error instanceof SetUpFailure) return false;
    throw error;
  }
}

export function* changeNetwork(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const { provisionLinkType, softDeviceId, locationPromise, slug } = params;
  console.info('Initiating 3.1. WiFi Submodule for WiFi Reprovisioning');
  yield* put(WiFi.getSSIDList());
  // Linking needs the chosen device, so a missing id ends the run before a network is awaited. An
  // id of 0 counts as missing too.
  if (!softDeviceId) throw new SetUpFailure('Please try again.', 'Error in WiFi Re-provisioning');
  const { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice } = sensor;
  const own = { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice };
  let isDone = false;
  while (!isDone) {
    const { wifiDetails } = yield* takeNetwork();
    // Each round takes a newly submitted network, while the sensor's own data and the location
    // promise stay the same; a settled promise gives its value again.
    isDone = yield* isTaken({ ...own, provisionLinkType, locationPromise, slug, softDeviceId, wifiDetails });
  }
  console.info('WiFi Reprovisioning done, stopping provisioning master controller.');
}
