// A sensor that is set up already gets another network. A refused one is simply chosen again.
import { put } from 'typed-redux-saga';
import { ask } from '../cloud/answers';
import { LinkTypeSubmoduleActions as Link } from '../linkType/actions';
import { WiFiSubmoduleActions as WiFi } from '../wifi/actions';
import { ProvisionMasterControllerActions, type StartProvMasterControllerParams } from './actions';
import { fail } from './fail';
import { type CheckedSensor, takeNetwork } from './linkDevice';

export function* changeNetwork(params: StartProvMasterControllerParams, sensor: CheckedSensor) {
  const { provisionLinkType, softDeviceId, locationPromise, slug } = params;
  console.info('Initiating 3.1. WiFi Submodule for WiFi Reprovisioning');
  yield* put(WiFi.getSSIDList());
  if (!softDeviceId) return yield* fail('Error in WiFi Re-provisioning', 'Please try again.');
  const { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice } = sensor;
  const own = { serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice };
  let isDone = false;
  while (!isDone) {
    const { wifiDetails } = yield* takeNetwork();
    const answer = yield* ask(
      Link.initiateLinkTypeSubmodule({ ...own, provisionLinkType, locationPromise, slug, softDeviceId, wifiDetails }),
      Link.linkTypeSubmoduleSuccess,
      Link.linkTypeSubmoduleFailure,
    );
    isDone = answer.type === Link.linkTypeSubmoduleSuccess.type;
  }
  console.info('WiFi Reprovisioning done, stopping provisioning master controller.');
  yield* put(ProvisionMasterControllerActions.provisionMasterControllerSuccess());
  return undefined;
}
