// Which networks the sensor sees, and which of them this phone knows the password of.
import { call, put, takeLatest } from 'typed-redux-saga';
import { describeError } from '@/core/logging/describeError';
import { type D2MResponse, M2D, type SeenNetwork as Seen } from '@/framework/ble/public';
import { tellSensor } from '../messages/tellSensor';
import { SetUpFailure } from '../step';
import { type AccessPoint, deleteAP, getAPNamePwd, insertAP } from './accessPoints';
import { type SeenNetwork, WiFiSubmoduleActions as actions } from './actions';

const strongestTen = { request_type: M2D.ssidList, sorted_by: 'signal-strength', topn: 10 };

const readRemembered = (): Promise<AccessPoint[]> =>
  getAPNamePwd().catch((error: unknown) => {
    console.warn('Remembered networks could not be read', describeError(error));
    return [];
  });

const withPassword =
  (known: readonly AccessPoint[]) =>
  (network: Seen): SeenNetwork => {
    const remembered = known.find(({ ap_name }) => ap_name === network.SSID);
    return remembered ? { ...network, saved_password: remembered.pwd } : network;
  };

/** Fails when the sensor could not search, so that this doesn't look like a place without networks. */
const networksIn = ({ result, ssid_list: seen }: D2MResponse) => {
  if (result?.error_code) throw new SetUpFailure(`The sensor could not search: error code ${result.error_code}.`);
  if (!seen) throw new SetUpFailure('The sensor sent no list of networks.');
  return seen;
};

function* listNetworks() {
  try {
    const request = { data: strongestTen, dataType: 'json', swModuleType: 'Prov' } as const;
    const seen = networksIn(yield* tellSensor(request, { name: 'ssid request' }));
    console.info('BLE INFO WiFi json data: ', seen.length, 'networks');
    yield* put(actions.ssidListReceived(seen.map(withPassword(yield* call(readRemembered)))));
  } catch (error) {
    if (!(error instanceof SetUpFailure)) throw error;
    yield* put(actions.getSSIDListError(error.message));
  }
}

type Request = ReturnType<
  typeof actions.getSSIDList | typeof actions.submitWiFiConfig | typeof actions.resetWiFiSubmodule
>;

function* wifiSubmodule(request: Request) {
  if (request.type === actions.getSSIDList.type) yield* listNetworks();
  if (request.type !== actions.submitWiFiConfig.type) return;
  const { wifiDetails, remember } = request;
  if (remember) insertAP(wifiDetails.ssid, wifiDetails.passwd);
  else deleteAP(wifiDetails.ssid);
}

/** The latest action wins: a reset ends a search, so that its list can't appear for the next sensor. */
export function* watchWiFiSubmoduleSaga() {
  const { getSSIDList, submitWiFiConfig, resetWiFiSubmodule } = actions;
  yield* takeLatest([getSSIDList.type, submitWiFiConfig.type, resetWiFiSubmodule.type], wifiSubmodule);
}
