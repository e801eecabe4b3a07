// What each message of the cloud changes: in lists that are on screen, or as a toast or a download.
import { call, put } from 'typed-redux-saga';
import type { WebSocketMessage } from '@/core/channels/websocket/actions';
import { toast, TOAST_POWERTRAIN_JOB } from '@/core/feedback/toasts';
import { requestAlarmDownload } from './alarmDownloads';
import { type Fields, listOf } from '@/core/api/shape';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { type AlarmRecord, isAlarm } from '@/core/records/alarm';
import { AlarmsListActions } from '@/features/alarms/public';
import { MergedAssetListActions } from '@/features/device/assets/public';
import type { DeviceGroupRecord } from '@/core/records/group';
import {
  alarmShape,
  deviceShape,
  goneGroupShape,
  groupShape,
  listedDeviceShape,
  listedGroupShape,
} from '@/core/records/shapes';
import type { DeviceRecord } from '@/core/records/device';
import {
  addUserInUserList,
  deleteUserFromUserList,
  updateUserInUserList,
  type OrgUserRecord,
  userShape,
} from '@/features/org-settings/public';

function* deviceListWebsocketMessageHandler(action: string | undefined, payload: { devices?: unknown } | undefined) {
  const devices = listOf<DeviceRecord>(payload?.devices, action === 'add' ? listedDeviceShape : deviceShape);
  if (action === 'add') yield* put(MergedAssetListActions.addDeviceInAssetList(devices));
  if (action === 'update') yield* put(MergedAssetListActions.updateDeviceInAssetList(devices));
  const [first] = action === 'delete' ? devices : [];
  if (first) yield* put(MergedAssetListActions.deleteDeviceFromAssetList(first.id));
}

function* deviceGroupListWebsocketMessageHandler(
  action: string | undefined,
  payload: { device_groups?: unknown } | undefined,
) {
  const shapes: Record<string, Fields> = { add: listedGroupShape, delete: goneGroupShape };
  const groups = listOf<DeviceGroupRecord>(payload?.device_groups, shapes[action ?? ''] ?? groupShape);
  if (action === 'add') yield* put(MergedAssetListActions.addGroupToListAction(groups));
  if (action === 'update') yield* put(MergedAssetListActions.updateGroupInList(groups));
  if (action === 'delete') yield* put(MergedAssetListActions.deleteGroupFromList(groups));
}

function* usersListWebsocketMessageHandler(action: string | undefined, payload: { users?: unknown } | undefined) {
  const users = listOf<OrgUserRecord>(payload?.users, userShape);
  if (action === 'add') yield* put(addUserInUserList(users));
  if (action === 'update') yield* put(updateUserInUserList(users));
  if (action === 'delete') yield* put(deleteUserFromUserList(users));
}

const alarmCreators = new Map(
  Object.entries({
    add: AlarmsListActions.addAlarmToList,
    update: AlarmsListActions.updateAlarmInList,
    delete: AlarmsListActions.deleteAlarmFromList,
  }),
);

/** Alarms name machines, people and places: a crash note tells only how much there was. */
const sizeOf = (payload: unknown) => `${JSON.stringify(payload)?.length ?? 0} characters`;

const reportAlarms = (message: string) => VTBugsnag.notify(`Error caught in alarmListWebsocketHandler: ${message}`);

function* alarmListWebsocketHandler(action: string | undefined, payload: { alarms?: unknown }) {
  const told = Array.isArray(payload?.alarms) ? payload.alarms : [];
  const alarms = told.filter(isAlarm);
  if (alarms.length === 0 || alarms.length < told.length)
    reportAlarms(`Incorrect alarm array received from websocket for ${action} action, ${sizeOf(payload)}`);
  if (alarms.length === 0) return;
  const create = alarmCreators.get(action ?? '');
  if (!create)
    return reportAlarms(`Unhandled websocket action type: ${action} for alarms-list module, ${sizeOf(payload)}`);
  yield* put(create(listOf<AlarmRecord>(alarms, alarmShape)));
}

function* powertrainMessageHandler({ success, message }: { success?: unknown; message: string }) {
  const title = `${success ? 'Success' : 'Error'}: Powertrain`;
  yield* put(toast({ title, message, kind: success ? 'success' : 'error', id: TOAST_POWERTRAIN_JOB }));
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
