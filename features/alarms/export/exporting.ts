// Asks the cloud for a file of alarms. It is made later: a mail or a message brings it.
import { recordOf, text } from '@/core/api/shape';
import { TOAST_ALARM_EXPORT_DOWNLOAD } from '@/core/feedback/toastIds';
import { httpGet } from '@/core/api/verbs';
import type { AlarmTypeKey } from '@/core/records/alarm';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

export interface AlarmsExportRequest {
  slug: string;
  setting: 'email' | 'download';
  alarmType: AlarmTypeKey;
  /** Milliseconds. */
  start?: number;
  end?: number;
  /** IANA name. */
  timezone?: string;
  /** These alarms and no others, also when there are none. */
  alarmIds?: readonly number[];
  emailIds?: readonly string[];
}

const name = 'FEATURES/ALARMS/ALARMS_EXPORT/FETCH_ALARMS_EXPORT_LIST';

export const alarmsExportActions = {
  fetchAlarmsExport: action(name, (payload: AlarmsExportRequest) => ({ payload })),
  fetchAlarmsExportSuccess: action(`${name}_SUCCESS`, (data?: string) => ({ data })),
  fetchAlarmsExportFailure: action(`${name}_FAILURE`, (request: AlarmsExportRequest) => ({ request })),
  fetchAlarmsExportReset: action(`${name}_RESET`),
};
const Actions = alarmsExportActions;

export const ALARMS_EXPORT_ACTION_TYPES = {
  FETCH_ALARMS_EXPORT_LIST: Actions.fetchAlarmsExport.type,
  FETCH_ALARMS_EXPORT_LIST_SUCCESS: Actions.fetchAlarmsExportSuccess.type,
  FETCH_ALARMS_EXPORT_LIST_FAILURE: Actions.fetchAlarmsExportFailure.type,
  FETCH_ALARMS_EXPORT_LIST_RESET: Actions.fetchAlarmsExportReset.type,
} as const;

const queryOf = ({ setting, start, end, timezone, alarmIds, emailIds }: AlarmsExportRequest) => ({
  ...(start && { start }),
  ...(end && { end }),
  ...(timezone && { timezone }),
  ...(alarmIds && { alarm_ids: alarmIds.join(',') }),
  ...(setting === 'email' && emailIds && { email: emailIds.join(',') }),
});

const promises = {
  download: {
    title: 'Downloading',
    message: 'Your export will be downloaded shortly',
    kind: 'info',
    // The toast about the saved file has the same id and replaces this one.
    id: TOAST_ALARM_EXPORT_DOWNLOAD,
  },
  email: { message: 'Your export will be emailed to you shortly' },
} as const;

/** It changes nothing, but is sent once like a change: each request makes a file. */
const exporting = change({
  asks: Actions.fetchAlarmsExport,
  answers: Actions.fetchAlarmsExportSuccess,
  fails: madeBy(
    Actions.fetchAlarmsExportFailure,
    (_: string, { payload }: ReturnType<typeof Actions.fetchAlarmsExport>) => Actions.fetchAlarmsExportFailure(payload),
  ),
  forgets: Actions.fetchAlarmsExportReset,
  send: async ({ payload }) => {
    const answer = await httpGet(`orgs/${payload.slug}/device_alarms/export`, queryOf(payload));
    return recordOf<{ message?: string }>(answer, { message: text }).message;
  },
  done: ({ payload }) => promises[payload.setting],
  tells: reasonOf,
});

export const watchAlarmsExportSagas = exporting.watch;
export const alarmsExportReducer = exporting.slice({});
