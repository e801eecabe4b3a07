// Changes of a sensor's record, and of single parts of its profile. Each is sent as soon as it is confirmed.
import { call, put, takeEvery } from 'typed-redux-saga';
import { recordOf, text } from '@/core/api/shape';
import { httpPatch, httpPut } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { type ActionOf, madeBy } from '@/core/sagas/operation';
import { isContested } from '@/core/utils/ownChanges';
import { deviceDetailsActions, getDeviceDetails } from '../details/details';
import { savedWords } from '../theirChanges';
import { DeviceSettingsAction as Actions, type DeviceSettingsUpdateRequest as Request } from './actions';

const profileChanges = (request: Request): object[] => {
  const { cloud_update_interval_bat_fe: battery, cloud_update_interval_pwr_fe: power } = request;
  const single = (['operating_hours', 'cloud_update_interval', 'sim_config'] as const).filter(key => request[key]);
  return [
    ...(battery && power ? [{ cloud_update_interval_bat_fe: battery, cloud_update_interval_pwr_fe: power }] : []),
    ...single.map(key => ({ [key]: request[key] })),
  ];
};

/** A description may be emptied, a name may not. */
const hasTexts = ({ deviceName, description }: Request) =>
  Boolean(deviceName || description) || (deviceName === undefined && description === '');

/** One request a kind, one after another. If one is refused, the changes of those before it stay. */
const sendInTurn = async (request: Request): Promise<unknown> => {
  const { slug, id, deviceName, description, location } = request;
  const device = `orgs/${slug}/devices/${id}`;
  let answer: unknown;
  if (hasTexts(request)) answer = await httpPut(device, { name: deviceName, description });
  if (location) answer = await httpPut(device, { location });
  for (const part of profileChanges(request)) answer = await httpPatch(`orgs/${slug}/device_profiles/${id}`, part);
  return answer;
};

/** Whether somebody else has changed, since the user began, what the user changes now. */
const isChangedTwice = async ({ slug, id, deviceName, description, location, before }: Request): Promise<boolean> => {
  if (!before) return false;
  const [own, fresh] = [{ name: deviceName, description, location }, await getDeviceDetails({ slug, deviceId: id })];
  return (Object.keys(before) as (keyof typeof before)[]).some(key =>
    isContested(before[key], own[key], fresh[key] ?? ''),
  );
};

const doneText = ({ isPowertrain, isShowProgress }: Request, isReplaced: boolean): string | undefined => {
  if (isPowertrain) return 'This setting will apply to all other devices in the powertrain!';
  return isShowProgress ? savedWords('Device Details Updated Successfully!', isReplaced) : undefined;
};

type Asked = ActionOf<typeof Actions.updateDeviceSettings>;

const saving = change({
  asks: Actions.updateDeviceSettings,
  answers: madeBy(Actions.updateDeviceSettingsSuccess, ({ answer }: { answer: unknown }, { payload }: Asked) =>
    Actions.updateDeviceSettingsSuccess(payload, answer),
  ),
  fails: madeBy(Actions.updateDeviceSettingsFailure, (reason: string, { payload }: Asked) =>
    Actions.updateDeviceSettingsFailure(payload, reason),
  ),
  send: async ({ payload }) => ({ isReplaced: await isChangedTwice(payload), answer: await sendInTurn(payload) }),
  spinner: ({ payload }) => (payload.isShowProgress ? Actions.updateDeviceCPM.type : undefined),
  done: ({ payload }, { isReplaced }) => doneText(payload, isReplaced),
  tells: (error, { payload }) => (payload.isShowProgress ? reasonOf(error) : undefined),
});

const speeds = change({
  asks: Actions.updateDeviceCPM,
  send: async ({ payload: { slug, deviceId, payloadObj } }) =>
    recordOf<{ message?: string }>(await httpPut(`orgs/${slug}/devices/${deviceId}/narrowband/cpm`, payloadObj), {
      message: text,
    }),
  spinner: () => Actions.updateDeviceCPM.type,
  done: (_, { message }) => message,
  tells: reasonOf,
});

/** For a workflow that deals with a refusal itself: it throws. */
export function* changeDeviceSettings(request: Request) {
  yield* put(Actions.updateDeviceSettingsSuccess(request, yield* call(sendInTurn, request)));
}

/** Open details fetch the sensor again. */
function* readAgain() {
  yield* put(deviceDetailsActions.resetDeviceDetails());
}

export function* watchDeviceDetailsUpdateSaga() {
  yield* takeEvery(Actions.updateDeviceSettingsSuccess.type, readAgain);
  yield* saving.watch();
  yield* speeds.watch();
}

export enum DeviceSettingsUpdateStatus {
  INIT,
  PROGRESS,
  READY,
  ERROR,
}

interface DeviceSettingsUpdateState {
  status: DeviceSettingsUpdateStatus;
  /** The service's answer to the last request of the last update that went well. */
  deviceUpdateDetails?: unknown;
  requestData?: Request;
}

export const deviceDetailsUpdateReducer = saving.slice<DeviceSettingsUpdateState>(
  { status: DeviceSettingsUpdateStatus.INIT },
  ({ data }) => ({ deviceUpdateDetails: data.responseData, requestData: data.requestData }),
  on =>
    on(Actions.updateDeviceSettingsFailure, (state, { data }) => ({
      ...state,
      status: DeviceSettingsUpdateStatus.ERROR,
      requestData: data.requestData,
    })),
);
