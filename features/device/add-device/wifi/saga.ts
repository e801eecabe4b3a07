// Which networks the sensor sees, and which of them this phone knows the password of.
import { call, put, takeLatest } from 'typed-redux-saga';
import { showToast, TOAST_PROVISIONING } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { selectState } from '@/core/store';
import { D2M, M2D, ReadWriteWrapperActions, selectReadWrite } from '@/framework/ble/public';
import { takeOutcome, toAnswer } from '../messages/askSensor';
import { issuePersistContactSupport } from '../messages/messages';
import { getReadWriteWrapperErrorMessage } from '../messages/sensorFailures';
import { type AccessPoint, deleteAP, getAPNamePwd, insertAP } from './accessPoints';
import { type SeenNetwork, WiFiSubmoduleActions as actions } from './actions';

const strongestTen = { request_type: M2D.ssidList, sorted_by: 'signal-strength', topn: 10 };

/** Outcomes of requests that were sent before are passed over. */
function* takeOwnOutcome() {
  while (true) {
    const outcome = yield* takeOutcome();
    const { prevWriteWrapperData: latest } = yield* selectState(selectReadWrite);
    if ((latest as { request_type?: string } | undefined)?.request_type === M2D.ssidList) return toAnswer(outcome);
  }
}

const readRemembered = (): Promise<AccessPoint[]> =>
  getAPNamePwd().catch((error: unknown) => {
    console.warn('Remembered networks could not be read', describeError(error));
    return [];
  });

const withPassword =
  (known: readonly AccessPoint[]) =>
  (network: SeenNetwork): SeenNetwork => {
    const remembered = known.find(({ ap_name }) => ap_name === network.SSID);
    return remembered ? { ...network, saved_password: remembered.pwd } : network;
  };

function* listNetworks() {
  yield* put(ReadWriteWrapperActions.dataFormAndWrite({ data: strongestTen, dataType: 'json', swModuleType: 'Prov' }));
  const answer = yield* takeOwnOutcome();
  if (answer.kind) {
    const message = getReadWriteWrapperErrorMessage(answer.kind, answer.error, 'ssid request');
    const text = `${message} \n\n${issuePersistContactSupport}`;
    yield* put(showToast('SSID List fetching failed.', text, 'error', true, undefined, undefined, TOAST_PROVISIONING));
    yield* put(actions.getSSIDListError());
    return;
  }
  if (answer.reply?.response_type !== D2M.ssidList) return;
  const seen = (answer.reply.ssid_list ?? []) as readonly SeenNetwork[];
  console.info('BLE INFO WiFi json data: ', seen.length, 'networks');
  yield* put(actions.ssidListReceived(seen.map(withPassword(yield* call(readRemembered)))));
}

type Request = ReturnType<typeof actions.getSSIDList | typeof actions.submitWiFiConfig>;

function* wifiSubmodule(request: Request) {
  if (request.type === actions.getSSIDList.type) {
    yield* listNetworks();
    return;
  }
  const { wifiDetails, remember } = request;
  if (remember) insertAP(wifiDetails.ssid, wifiDetails.passwd);
  else deleteAP(wifiDetails.ssid);
}

export function* watchWiFiSubmoduleSaga() {
  yield* takeLatest([actions.getSSIDList.type, actions.submitWiFiConfig.type], wifiSubmodule);
}
