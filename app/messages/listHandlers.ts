// What the cloud's messages change in the lists that are on screen.
import { put } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { isArrayofAlarms } from '@/core/records/alarm';
import { AlarmsListActions } from '@/features/alarms/public';
import { MergedAssetListActions } from '@/features/device/assets/public';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { DeviceRecord } from '@/core/records/device';
import {
  addUserInUserList,
  deleteUserFromUserList,
  updateUserInUserList,
  type OrgUserRecord,
} from '@/features/org-settings/public';

export function* deviceListWebsocketMessageHandler(
  action: string | undefined,
  { devices }: { devices: DeviceRecord[] },
) {
  if (action === 'add') yield* put(MergedAssetListActions.addDeviceInAssetList(devices));
  if (action === 'update') yield* put(MergedAssetListActions.updateDeviceInAssetList(devices));
  const [first] = action === 'delete' ? devices : [];
  if (first) yield* put(MergedAssetListActions.deleteDeviceFromAssetList(first.id));
}

export function* deviceGroupListWebsocketMessageHandler(
  action: string | undefined,
  { device_groups }: { device_groups: DeviceGroupRecord[] },
) {
  if (action === 'add') yield* put(MergedAssetListActions.addGroupToListAction(device_groups));
  if (action === 'update') yield* put(MergedAssetListActions.updateGroupInList(device_groups));
  if (action === 'delete') yield* put(MergedAssetListActions.deleteGroupFromList(device_groups));
}

export function* usersListWebsocketMessageHandler(action: string | undefined, { users }: { users: OrgUserRecord[] }) {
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

const reportAlarms = (message: string) => VTBugsnag.notify(`Error caught in alarmListWebsocketHandler: ${message}`);

export function* alarmListWebsocketHandler(action: string | undefined, payload: { alarms?: unknown }) {
  const alarms = payload?.alarms;
  if (!isArrayofAlarms(alarms) || alarms.length === 0) {
    return reportAlarms(
      `Incorrect alarm array received from websocket for ${action} action: ${JSON.stringify(payload)}`,
    );
  }
  const create = alarmCreators.get(action ?? '');
  if (!create)
    return reportAlarms(
      `Unhandled websocket action type: ${action} for alarms-list module with payload: ${JSON.stringify(payload)}`,
    );
  yield* put(create(alarms));
}
