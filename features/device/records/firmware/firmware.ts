// The firmware images of the organisation, and which of them a sensor is to run.
import { dueRecord, key, resultsOf, text } from '@/core/api/shape';
import { httpGet, httpPost } from '@/core/api/verbs';
import { reducerOf } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change, question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

export interface FirmwareRecord {
  uuid: string;
  /** 1 marks the newest. */
  is_latest: number;
  versions: { manifest_version: string };
}

const listArea = 'FEATURES/FIRMWARE/ACTIONS';

export const GetFirmwareListActions = {
  fetchFirmwareList: action(`${listArea}/FETCH_FIRMWARE_LIST`, (slug: string) => ({ payload: { slug } })),
  fetchFirmwareListSuccess: action(`${listArea}/FETCH_FIRMWARE_LIST_SUCCESS`, (payload: readonly FirmwareRecord[]) => ({
    payload,
  })),
  fetchFirmwareListFailure: action(`${listArea}/FETCH_FIRMWARE_LIST_FAILURE`),
  resetFetchFirmware: action(`${listArea}/RESET_FETCH_FIRMWARE`),
};
const List = GetFirmwareListActions;

export const GetFirmwareListActionTypes = {
  FETCH_FIRMWARE_LIST: List.fetchFirmwareList.type,
  FETCH_FIRMWARE_LIST_SUCCESS: List.fetchFirmwareListSuccess.type,
  FETCH_FIRMWARE_LIST_FAILURE: List.fetchFirmwareListFailure.type,
  RESET_FETCH_FIRMWARE: List.resetFetchFirmware.type,
} as const;

const firmwares = question({
  asks: List.fetchFirmwareList,
  answers: List.fetchFirmwareListSuccess,
  fails: List.fetchFirmwareListFailure,
  forgets: List.resetFetchFirmware,
  send: async ({ payload: { slug } }) =>
    resultsOf<FirmwareRecord>(await httpGet(`orgs/${slug}/firmwares`), {
      uuid: key(text),
      versions: dueRecord({}),
    }),
  spinner: () => List.fetchFirmwareList.type,
  tells: reasonOf,
});

export const watchFirmwareListSagas = firmwares.watch;
export const firmwareList = firmwares.slice({ firmwareList: [] as readonly FirmwareRecord[] }, ({ payload }) => ({
  firmwareList: payload,
}));

const attachArea = 'FEATURES/DEVICE/DEVICE_SETTING/GENERAL_SETTING';

interface AttachFirmwareRequest {
  slug: string;
  deviceId: number | string;
  firmwareId: string;
}

export const attachFirmwareActions = {
  attachFirmwareVersion: action(`${attachArea}/ATTACH_FIRMWARE_VERSION_PROGRESS`, (payload: AttachFirmwareRequest) => ({
    payload,
  })),
  FirmwareVersionSuccess: action(`${attachArea}/ATTACH_FIRMWARE_VERSION_SUCCESS`, (payload: unknown) => ({ payload })),
  FirmwareVersionFailure: action(`${attachArea}/ATTACH_FIRMWARE_VERSION_FAILURE`, (payload: unknown) => ({ payload })),
};
const Attach = attachFirmwareActions;

export const ATTACH_FIRMWARE_ACTION_TYPES = {
  ATTACH_FIRMWARE_VERSION_PROGRESS: Attach.attachFirmwareVersion.type,
  ATTACH_FIRMWARE_VERSION_SUCCESS: Attach.FirmwareVersionSuccess.type,
  ATTACH_FIRMWARE_VERSION_FAILURE: Attach.FirmwareVersionFailure.type,
} as const;

const attaching = change({
  asks: Attach.attachFirmwareVersion,
  answers: Attach.FirmwareVersionSuccess,
  fails: madeBy(Attach.FirmwareVersionFailure, (_told: string, _request: unknown, error: unknown) =>
    Attach.FirmwareVersionFailure(error),
  ),
  send: ({ payload: { slug, deviceId, firmwareId } }) =>
    httpPost(`orgs/${slug}/devices/${deviceId}/firmwares/${firmwareId}/apply`, ''),
  spinner: () => 'FIRMWARE_ATTACH',
  done: () => 'Firmware attached successfully',
  tells: () => 'Failed to attach firmware to device',
});

interface AttachFirmwareState {
  status: 'INIT' | 'ATTACH_FIRMWARE_PROGRESS' | 'READY' | 'ERROR';
  msg: string;
}

const notAttached: AttachFirmwareState = { status: 'INIT', msg: '' };

export const watchAttachFirmwareSaga = attaching.watch;
export const attachFirmwareReducer = reducerOf(notAttached, on => {
  on(Attach.attachFirmwareVersion, state => ({ ...state, status: 'ATTACH_FIRMWARE_PROGRESS' }));
  on(Attach.FirmwareVersionSuccess, state => ({ ...state, status: 'READY' }));
  on(Attach.FirmwareVersionFailure, state => ({ ...state, status: 'ERROR' }));
});
