// What an export form asks the cloud for: the export itself, events to choose from, and who may get it by mail.
import { recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { exportDataActions as Actions } from './actions';
import type { ExportDeviceDataType } from './types';

/** An export of events is one of the sensor's, whatever the datapoint. */
const exportPath = ({ slug, device_id, dp_id, dateOrEvent }: ExportDeviceDataType) => {
  const device = `orgs/${slug}/devices/${device_id}`;
  // This check comes before the one for dp_id: a request for events with dp_id 9 on device 7 still
  // goes to devices/7/events/export.
  if (dateOrEvent === 'event') return `${device}/events/export`;
  return dp_id ? `${device}/datapoints/${dp_id}/export` : `${device}/export`;
};

/**
 * Anything can be thrown, so null, undefined and values without a message all give undefined here.
 */
const messageOf = (error: unknown) => (error as { message?: string } | null)?.message;

/**
 * The failure action gets the raw error as its payload. madeBy passes the text and the request
 * first, and both are ignored.
 */
const exporting = change({
  asks: Actions.fetchExportDeviceData,
  answers: Actions.fetchExportDeviceDataSuccess,
  fails: madeBy(Actions.fetchExportDeviceDataFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.fetchExportDeviceDataFailure(error),
  ),
  send: async ({ payload }) => {
    // The default lets join work when no events were chosen. Spreading false adds nothing, so
    // event_ids and email are absent from the query when they don't apply, not sent empty.
    const { start, end, email, timezone, dateOrEvent, selectedEventList = [] } = payload;
    const response = await httpGet(exportPath(payload), {
      start,
      end,
      ...(dateOrEvent === 'event' && { event_ids: selectedEventList.join(',') }),
      ...(email !== '' && { email }),
      timezone,
    });
    // This object becomes the payload of the success action, which the reducer keeps as
    // exportDataResponse.
    return { response, deviceId: payload.device_id, selectedOperation: payload.setting };
  },
  spinner: () => 'EXPORT-DEVICE-DATA',
  done: ({ payload }) => `Your export will be ${payload.setting === 'email' ? 'emailed to you' : 'downloaded'} shortly`,
  // An empty message falls back to the general text too, because of ||.
  tells: error => messageOf(error) || 'Unknown error occured while fetching exported data',
});

const events = question({
  asks: Actions.fetchEvents,
  answers: Actions.handleFetchEventsSuccess,
  fails: madeBy(Actions.handleFetchEventsFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.handleFetchEventsFailure(error),
  ),
  forgets: Actions.fetchEventsReset,
  // A vibration request asks by datapoint and leaves out the period: dpids 4 and 5 are sent as
  // "4,5". Any other request sends start and end and ignores dpids.
  send: ({ payload: { slug, device_id, vibrationAnalysis, dpids = [], start, end, timezone } }) =>
    httpGet(
      `orgs/${slug}/devices/${device_id}/events`,
      vibrationAnalysis ? { timezone, dpids: dpids.join(',') } : { start, end, timezone },
    ),
  spinner: () => 'FETCH-EVENTS-DATA',
});

const users = question({
  asks: Actions.fetchUserList,
  answers: Actions.usersListSucess,
  fails: Actions.usersListFailure,
  send: async ({ payload: slug }) => {
    const { results } = recordOf<{ results?: unknown }>(await httpGet(`orgs/${slug}/users`), {});
    // An answer without an array of results gives an empty list, so the state's userList stays an
    // array.
    return Array.isArray(results) ? (results as unknown[]) : [];
  },
  spinner: () => 'FETCH-USERS-FOR-EXPORT-DATA',
  tells: () => 'Failed to fetch users list',
});

/**
 * Each watch must return once its listener is set up, since yield* waits for it before the next
 * one starts.
 */
export function* getExportDeviceDataWatchingSagas() {
  yield* exporting.watch();
  yield* events.watch();
  yield* users.watch();
}
