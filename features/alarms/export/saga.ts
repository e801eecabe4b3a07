// Asks the cloud for a file of alarms. It is made later: a mail or a message brings it.
import { call, put, takeEvery } from 'typed-redux-saga';
import { httpGet, safeSaga, toast } from '@/core/http';
import { TOAST_ALARM_EXPORT_DOWNLOAD } from '@/core/feedback/toastIds';
import { type AlarmsExportRequest, alarmsExportActions } from './actions';

const queryOf = ({ setting, start, end, timezone, alarmIds, emailIds }: AlarmsExportRequest) => ({
  ...(start && { start }),
  ...(end && { end }),
  ...(timezone && { timezone }),
  ...(alarmIds && { alarm_ids: alarmIds.join(',') }),
  ...(setting === 'email' && emailIds && { email: emailIds.join(',') }),
});

const toastOf = ({ setting }: AlarmsExportRequest) =>
  setting === 'download'
    ? toast({
        title: 'Downloading',
        message: 'Your export will be downloaded shortly',
        kind: 'info',
        // The toast about the saved file has the same id and replaces this one.
        id: TOAST_ALARM_EXPORT_DOWNLOAD,
      })
    : toast({ title: 'Success', message: 'Your export will be emailed to you shortly', kind: 'success' });

function* requestExport({ payload }: ReturnType<typeof alarmsExportActions.fetchAlarmsExport>) {
  const path = `orgs/${payload.slug}/device_alarms/export`;
  const { message } = yield* call(httpGet<{ message: string }>, path, queryOf(payload));
  yield* put(alarmsExportActions.fetchAlarmsExportSuccess(message));
  yield* put(toastOf(payload));
}

function* exportFailed(_error: unknown, { payload }: ReturnType<typeof alarmsExportActions.fetchAlarmsExport>) {
  yield* put(alarmsExportActions.fetchAlarmsExportFailure(payload));
}

export function* watchAlarmsExportSagas() {
  const { type } = alarmsExportActions.fetchAlarmsExport;
  yield* takeEvery(type, safeSaga(requestExport, { progressId: type, showAPIErrorToast: true, onError: exportFailed }));
}
