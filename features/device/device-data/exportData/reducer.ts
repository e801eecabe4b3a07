/*
 * Keeps one state for three requests: the export, the events and the users. They share isLoading,
 * isFailure and error, so these tell of the latest action and not of one particular request. Only
 * the export sets isExportSuccess to true, while events and users report through isSuccess.
 */
import { reducerOf } from '@/core/reducer';
import { exportDataActions as Actions } from './actions';
import type { ExportDeviceDataState } from './types';

const initial: ExportDeviceDataState = {
  isLoading: false,
  isSuccess: false,
  isExportSuccess: false,
  isFailure: false,
  error: [],
  exportDataResponse: {},
  eventList: [],
  selectedEventList: [],
  dateOrEvent: 'date',
  userList: [],
  emailList: [],
};

/**
 * Both resets spread this. It leaves out isExportSuccess, so that resetting the events does not
 * undo the outcome of an export.
 */
const quiet = { isLoading: false, isFailure: false, isSuccess: false, error: [] };

/** What an export form has chosen, and what came of it. */
export const exportDeviceData = reducerOf(initial, on => {
  // Only isLoading changes here, so the flags of an earlier run stay in the state.
  on([Actions.fetchExportDeviceData, Actions.fetchUserList], state => ({ ...state, isLoading: true }));
  on(Actions.fetchExportDeviceDataSuccess, (state, { payload }) => ({
    ...state,
    isLoading: false,
    isExportSuccess: true,
    exportDataResponse: payload,
  }));
  on(Actions.fetchExportDeviceDataFailure, (state, { payload }) => ({
    ...state,
    isLoading: false,
    isExportSuccess: false,
    isFailure: true,
    error: payload,
  }));
  // The payload is the new mail list. The chosen events and dateOrEvent survive this reset.
  on(Actions.exportDeviceDataReset, (state, { payload }) => ({
    ...state,
    ...quiet,
    isExportSuccess: false,
    emailList: payload,
  }));
  on(Actions.handleEmailChange, (state, { payload }) => ({ ...state, isLoading: false, emailList: payload }));

  on(Actions.usersListSucess, (state, { data }) => ({ ...state, isLoading: false, isSuccess: true, userList: data }));
  // This failure brings no error of its own, so one left by another request is cleared.
  on(Actions.usersListFailure, state => ({ ...state, isLoading: false, isFailure: true, error: [] }));

  // Asking for events also switches the form to "event" and empties the list, so old events are
  // not offered while new ones load.
  on(Actions.fetchEvents, state => ({ ...state, isLoading: true, dateOrEvent: 'event', eventList: [] }));
  on(Actions.handleFetchEventsSuccess, (state, { payload }) => ({
    ...state,
    isLoading: false,
    isSuccess: true,
    eventList: payload,
  }));
  on(Actions.handleFetchEventsFailure, (state, { payload }) => ({
    ...state,
    isLoading: false,
    isFailure: true,
    isSuccess: false,
    eventList: [],
    error: payload,
  }));
  on(Actions.fetchEventsReset, state => ({ ...state, ...quiet, eventList: [], dateOrEvent: 'date' }));
  on(Actions.handleUpdateSelectedEvents, (state, { payload }) => ({
    ...state,
    isLoading: false,
    selectedEventList: payload,
  }));
  on(Actions.handleDateEventTogggle, (state, { payload }) => ({ ...state, isLoading: false, dateOrEvent: payload }));
});
