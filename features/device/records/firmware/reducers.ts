import { type FetchStatus, reducerOf } from '@/core/reducer';
import { attachFirmwareActions as Attach, type FirmwareRecord, GetFirmwareListActions as List } from './actions';

export interface FirmwareListState {
  status: FetchStatus;
  firmwareList: readonly FirmwareRecord[];
}

const noList: FirmwareListState = { status: 'INIT', firmwareList: [] };

export const firmwareList = reducerOf(noList, on => {
  on(List.fetchFirmwareList, state => ({ ...state, status: 'PROGRESS' }));
  on(List.fetchFirmwareListSuccess, (_, { payload }) => ({ status: 'SUCCESS', firmwareList: payload }));
  on(List.fetchFirmwareListFailure, state => ({ ...state, status: 'ERROR' }));
  on(List.resetFetchFirmware, () => noList);
});

export interface AttachFirmwareState {
  status: 'INIT' | 'ATTACH_FIRMWARE_PROGRESS' | 'READY' | 'ERROR';
  msg: string;
}

const notAttached: AttachFirmwareState = { status: 'INIT', msg: '' };

export const attachFirmwareReducer = reducerOf(notAttached, on => {
  on(Attach.attachFirmwareVersion, state => ({ ...state, status: 'ATTACH_FIRMWARE_PROGRESS' }));
  on(Attach.FirmwareVersionSuccess, state => ({ ...state, status: 'READY' }));
  on(Attach.FirmwareVersionFailure, state => ({ ...state, status: 'ERROR' }));
});
