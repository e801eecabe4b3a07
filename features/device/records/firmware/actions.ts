// The firmware images of the organisation, and which of them a sensor is to run.
import { action } from '@/core/sagas/operation';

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

export const GetFirmwareListActionTypes = {
  FETCH_FIRMWARE_LIST: GetFirmwareListActions.fetchFirmwareList.type,
  FETCH_FIRMWARE_LIST_SUCCESS: GetFirmwareListActions.fetchFirmwareListSuccess.type,
  FETCH_FIRMWARE_LIST_FAILURE: GetFirmwareListActions.fetchFirmwareListFailure.type,
  RESET_FETCH_FIRMWARE: GetFirmwareListActions.resetFetchFirmware.type,
} as const;

const attachArea = 'FEATURES/DEVICE/DEVICE_SETTING/GENERAL_SETTING';

export interface AttachFirmwareRequest {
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

export const ATTACH_FIRMWARE_ACTION_TYPES = {
  ATTACH_FIRMWARE_VERSION_PROGRESS: attachFirmwareActions.attachFirmwareVersion.type,
  ATTACH_FIRMWARE_VERSION_SUCCESS: attachFirmwareActions.FirmwareVersionSuccess.type,
  ATTACH_FIRMWARE_VERSION_FAILURE: attachFirmwareActions.FirmwareVersionFailure.type,
} as const;
