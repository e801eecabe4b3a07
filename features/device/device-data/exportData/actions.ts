/*
 * Defines the actions through which an export form, its reducer and its sagas talk: for the export
 * itself, the users and the events to choose from. Each of the three requests has its own
 * progress, success and failure action, and the other actions record a choice or reset state.
 * Reducer and sagas recognise an action by the type string built here.
 */
import { action } from '@/core/sagas/operation';
import type { EventsRequest, ExportDeviceDataType, ExportResult } from './types';

/**
 * This prefix keeps the types apart from those of other features. Below it each type must stay
 * unique, since two creators with the same type could not be told apart.
 */
const base = 'FEATURES/DEVICE/DEVICE_DATA/EXPORT_DEVICE_DATA';

/**
 * Most creators put their argument under payload, but usersListSucess puts it under data, and its
 * reducer case reads it there. usersListFailure and fetchEventsReset carry nothing.
 * exportDeviceDataReset takes the mail list that the form starts over with.
 */
export const exportDataActions = {
  fetchExportDeviceData: action(`${base}/FETCH_EXPORT_DEVICE_DATA_PROGRESS`, (payload: ExportDeviceDataType) => ({
    payload,
  })),
  fetchExportDeviceDataSuccess: action(`${base}/FETCH_EXPORT_DEVICE_DATA_SUCCESS`, (payload: ExportResult) => ({
    payload,
  })),
  fetchExportDeviceDataFailure: action(`${base}/FETCH_EXPORT_DEVICE_DATA_FAILURE`, (payload: unknown) => ({ payload })),
  exportDeviceDataReset: action(`${base}/FETCH_EXPORT_DEVICE_DATA_RESET`, (payload: readonly string[]) => ({
    payload,
  })),
  handleEmailChange: action(`${base}/EMAIL_CHANGE`, (payload: readonly string[]) => ({ payload })),

  fetchUserList: action(`${base}/USERS_LIST/PROGRESS`, (payload: string) => ({ payload })),
  usersListSucess: action(`${base}/USERS_LIST/SUCCESS`, (data: readonly unknown[]) => ({ data })),
  usersListFailure: action(`${base}/USERS_LIST/FAILURE`),

  fetchEvents: action(`${base}/EVENTS/FETCH_EVENTS_PROGRESS`, (payload: EventsRequest) => ({ payload })),
  handleFetchEventsSuccess: action(`${base}/EVENTS/FETCH_EVENTS_SUCCESS`, (payload: unknown) => ({ payload })),
  handleFetchEventsFailure: action(`${base}/EVENTS/FETCH_EVENTS_FAILURE`, (payload: unknown) => ({ payload })),
  fetchEventsReset: action(`${base}/EVENTS/FETCH_EVENTS_RESET`),
  handleUpdateSelectedEvents: action(
    `${base}/EVENTS/UPDATE_SELECTED_EVENTS`,
    (payload: readonly (number | string)[]) => ({ payload }),
  ),
  handleDateEventTogggle: action(`${base}/EVENTS/UPDATE_DATE_EVENTS_TOGGLE`, (payload: string) => ({ payload })),
};

/**
 * The strings are read from the creators, not written again, so a changed type reaches both.
 * EMAIL_CHANGE, for example, is the prefix followed by /EMAIL_CHANGE.
 */
export const EXPORT_DATA_ACTION_TYPES = {
  FETCH_EXPORT_DEVICE_DATA_PROGRESS: exportDataActions.fetchExportDeviceData.type,
  FETCH_EXPORT_DEVICE_DATA_SUCCESS: exportDataActions.fetchExportDeviceDataSuccess.type,
  FETCH_EXPORT_DEVICE_DATA_FAILURE: exportDataActions.fetchExportDeviceDataFailure.type,
  FETCH_EXPORT_DEVICE_DATA_RESET: exportDataActions.exportDeviceDataReset.type,
  EMAIL_CHANGE: exportDataActions.handleEmailChange.type,
  USERS_LIST_PROGRESS: exportDataActions.fetchUserList.type,
  USERS_LIST_SUCCESS: exportDataActions.usersListSucess.type,
  USERS_LIST_FAILURE: exportDataActions.usersListFailure.type,
  FETCH_EVENTS_PROGRESS: exportDataActions.fetchEvents.type,
  FETCH_EVENTS_SUCCESS: exportDataActions.handleFetchEventsSuccess.type,
  FETCH_EVENTS_FAILURE: exportDataActions.handleFetchEventsFailure.type,
  FETCH_EVENTS_RESET: exportDataActions.fetchEventsReset.type,
  UPDATE_SELECTED_EVENTS: exportDataActions.handleUpdateSelectedEvents.type,
  UPDATE_DATE_EVENTS_TOGGLE: exportDataActions.handleDateEventTogggle.type,
} as const;
