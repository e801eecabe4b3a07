// Ties the sensor in the installer's hand to its device in the cloud, or gives it another network.
import { call, put, takeLatest } from 'typed-redux-saga';
import { showToast } from '@/core/feedback/toasts';
import { genericError } from '@/core/utils/errors';
import { D2M, M2D } from '@/framework/ble/public';
import { AttachDeviceActions as Attach, ReprovisionDeviceActions as Replace } from '../cloud/actions';
import { ask } from '../cloud/answers';
import type { LinkedDevice, Location, NetworkDetails, NetworkType, WiFiDetails } from '../cloud/types';
import { askSensor } from '../messages/askSensor';
import { factoryResetDevice } from '../messages/messages';
import { getReadWriteWrapperErrorMessage } from '../messages/sensorFailures';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { LinkTypeSubmoduleActions as actions, type LinkTypeParams, type PositionRecord } from './actions';

const locationOf = ({ coords }: PositionRecord): Location => ({ long: coords.longitude, lat: coords.latitude });

const networkOf = (type: NetworkType, wifiDetails?: WiFiDetails): NetworkDetails => ({
  network_config: [{ type, details: wifiDetails ?? {} }],
});

const linked = ({ id: deviceId, org_uuid: orgUUID }: LinkedDevice = {}) =>
  actions.linkTypeSubmoduleSuccess({ deviceId, orgUUID });

function* attach(params: LinkTypeParams, position: PositionRecord) {
  const { slug, softDeviceId, serialNumber, deviceNetworkType, wifiDetails } = params;
  const data = {
    device_serial: serialNumber,
    location: locationOf(position),
    ble_mac: '',
    network_details: networkOf(deviceNetworkType, wifiDetails),
  };
  const answer = yield* ask(
    Attach.attachDevice({ slug, device_id: softDeviceId, data }),
    Attach.handleAttachDeviceSuccess,
    Attach.handleAttachDeviceFailure,
  );
  if (answer.type === Attach.handleAttachDeviceSuccess.type) return linked(answer.response);
  console.warn('Link type submodule failure: attach device failure:', answer.error);
  return actions.linkTypeSubmoduleFailure(answer.error);
}

function* replace(params: LinkTypeParams, position: PositionRecord) {
  const { slug, softDeviceId, serialNumber, deviceNetworkType, deviceTypeUUIDFromDevice, wifiDetails } = params;
  const data = {
    device_id: softDeviceId,
    serial_number: serialNumber,
    device_type_id: deviceTypeUUIDFromDevice,
    location: locationOf(position),
    network_details: networkOf(deviceNetworkType, wifiDetails),
  };
  const answer = yield* ask(
    Replace.reprovisionDevice({ slug, data }),
    Replace.handleReprovisionDeviceSuccess,
    Replace.handleReprovisionDeviceFailure,
  );
  if (answer.type === Replace.handleReprovisionDeviceSuccess.type) return linked(answer.response);
  console.warn('Link type submodule failure: reprovision device failure:', answer.error);
  return actions.linkTypeSubmoduleFailure(answer.error);
}

/** Done only when the sensor has said so: it may refuse the network, or never hear of it. */
function* wifiReprovision(wifi: WiFiDetails | undefined) {
  if (!wifi) {
    const message =
      'Got invalid WiFi details while doing WiFi reprovisioning. Please re-select the WiFi SSID and try again.';
    console.error(message);
    yield* put(showToast('Invalid WiFi details', message, 'error'));
    return actions.linkTypeSubmoduleFailure(message);
  }
  const data = { request_type: M2D.provCfg, wifi };
  const answer = yield* askSensor({ data, dataType: 'json', swModuleType: 'Prov', retryCount: 3 });
  if (answer.kind)
    return actions.linkTypeSubmoduleFailure(getReadWriteWrapperErrorMessage(answer.kind, answer.error, 'provision'));
  const isDone = answer.reply?.response_type === D2M.provCfg && answer.reply.result?.error_code === 0;
  return isDone ? actions.linkTypeSubmoduleSuccess({}) : actions.linkTypeSubmoduleFailure(factoryResetDevice);
}

function* link(params: LinkTypeParams) {
  const position = yield* call(() => params.locationPromise);
  switch (params.provisionLinkType) {
    case ProvisionLinkType.ATTACH_DEVICE:
      return yield* attach(params, position);
    case ProvisionLinkType.REPLACE_DEVICE:
      return yield* replace(params, position);
    case ProvisionLinkType.WIFI_REPROVISION:
      return yield* wifiReprovision(params.wifiDetails);
    default:
      console.error('Exceptional condition found provisionLinkType = NEW_DEVICE in Link Type Submodule!');
      return actions.linkTypeSubmoduleFailure(genericError('something went wrong', 'provisioning the device'));
  }
}

function* linkTypeSubmodule(params: ReturnType<typeof actions.initiateLinkTypeSubmodule>) {
  yield* put(yield* link(params));
}

export function* watchLinkTypeSubmoduleSaga() {
  yield* takeLatest(actions.initiateLinkTypeSubmodule.type, linkTypeSubmodule);
}
