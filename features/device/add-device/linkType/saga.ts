// Ties the sensor in the installer's hand to its device in the cloud, or gives it another network.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { toast } from '@/core/feedback/toasts';
import { genericError } from '@/core/utils/errors';
import { M2D } from '@/framework/ble/public';
import { attachDevice, reprovisionDevice } from '../cloud/requests';
import type { LinkedDevice, Location, NetworkDetails, NetworkType, WiFiDetails } from '../cloud/types';
import type { LinkResult } from '../creation/actions';
import { factoryResetDevice } from '../messages/messages';
import { tellSensor } from '../messages/tellSensor';
import { SetUpFailure, step } from '../step';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { LinkTypeSubmoduleActions as actions, type LinkTypeParams, type PositionRecord } from './actions';

const locationOf = ({ coords }: PositionRecord): Location => ({ long: coords.longitude, lat: coords.latitude });

const networkOf = (type: NetworkType, wifiDetails?: WiFiDetails): NetworkDetails => ({
  network_config: [{ type, details: wifiDetails ?? {} }],
});

const linked = ({ id: deviceId, org_uuid: orgUUID }: LinkedDevice): LinkResult => ({ deviceId, orgUUID });

function* attach(params: LinkTypeParams, position: PositionRecord) {
  const { slug, softDeviceId, serialNumber, deviceNetworkType, wifiDetails } = params;
  const data = {
    device_serial: serialNumber,
    location: locationOf(position),
    ble_mac: '',
    network_details: networkOf(deviceNetworkType, wifiDetails),
  };
  return linked(yield* attachDevice({ slug, device_id: softDeviceId, data }));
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
  return linked(yield* reprovisionDevice({ slug, data }));
}

/** Sends the network to the sensor and waits for its answer, because the sensor may refuse it or never receive it. */
function* giveNetwork(wifi: WiFiDetails | undefined) {
  if (!wifi) {
    const message =
      'Got invalid WiFi details while doing WiFi reprovisioning. Please re-select the WiFi SSID and try again.';
    console.error(message);
    yield* put(toast({ title: 'Invalid WiFi details', message, kind: 'error' }));
    throw new SetUpFailure(message);
  }
  const data = { request_type: M2D.provCfg, wifi };
  const command = { data, dataType: 'json', swModuleType: 'Prov', retryCount: 3 } as const;
  const { result } = yield* tellSensor(command, { name: 'provision' });
  if (result?.error_code !== 0) throw new SetUpFailure(factoryResetDevice);
  return {};
}

function* link(params: LinkTypeParams): SagaGenerator<LinkResult> {
  const position = yield* call(() => params.locationPromise);
  switch (params.provisionLinkType) {
    case ProvisionLinkType.ATTACH_DEVICE:
      return yield* attach(params, position);
    case ProvisionLinkType.REPLACE_DEVICE:
      return yield* replace(params, position);
    case ProvisionLinkType.WIFI_REPROVISION:
      return yield* giveNetwork(params.wifiDetails);
    default:
      console.error('Exceptional condition found provisionLinkType = NEW_DEVICE in Link Type Submodule!');
      throw new SetUpFailure(genericError('something went wrong', 'provisioning the device'));
  }
}

export const linkSensor = (params: LinkTypeParams) =>
  step({
    begins: actions.initiateLinkTypeSubmodule(params),
    work: () => link(params),
    succeeds: actions.linkTypeSubmoduleSuccess,
    fails: ({ message }) => actions.linkTypeSubmoduleFailure(message),
  });
