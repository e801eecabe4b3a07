// Sends each message of the cloud to the part of the app that it concerns.
import { call, put } from 'typed-redux-saga';
import type { WebSocketMessage } from '@/core/channels/websocket/actions';
import { showToast } from '@/core/feedback/toasts';
import { requestAlarmDownload } from './alarmDownloads';
import {
  alarmListWebsocketHandler,
  deviceGroupListWebsocketMessageHandler,
  deviceListWebsocketMessageHandler,
  usersListWebsocketMessageHandler,
} from './listHandlers';

function* powertrainMessageHandler({ success, message }: { success?: unknown; message: string }) {
  yield* put(showToast(`${success ? 'Success' : 'Error'}: Powertrain`, message, success ? 'success' : 'error'));
}

function* historicalAlarmsMessageHandler({ download_link }: { download_link: string }) {
  yield* put(requestAlarmDownload(download_link));
}

type Handler = (action: string | undefined, payload: never) => Generator<unknown, unknown>;

const handlers = new Map<string, Handler>(
  Object.entries<Handler>({
    powertrain: (_, payload) => powertrainMessageHandler(payload),
    'historical-alarms': (_, payload) => historicalAlarmsMessageHandler(payload),
    'device-list': deviceListWebsocketMessageHandler,
    'device-group-list': deviceGroupListWebsocketMessageHandler,
    'users-list': usersListWebsocketMessageHandler,
    'alarms-list': alarmListWebsocketHandler,
  }),
);

export function* onMessageReceived({ module, action, payload }: WebSocketMessage) {
  // Never the payload: it can hold a link that needs no sign-in.
  console.debug('Websocket message received:', module, action);
  const handler = handlers.get(module);
  if (handler) yield* call(handler, action, payload as never);
}
