// Exports are fetched one after the other, since each passes through the same temporary file.
import { buffers } from 'redux-saga';
import { actionChannel, call, take } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import { safeSaga } from '@/core/sagas/safeSaga';
import { alarmsExportActions } from '@/features/alarms/public';
import { alarmDownloadFile } from './alarmExport';

export const requestAlarmDownload = action('FRAMEWORK/WEBSOCKET/MESSAGE/ALARM_DOWNLOAD', (link: string) => ({ link }));

const { fetchAlarmsExport, fetchAlarmsExportFailure } = alarmsExportActions;

type News = ReturnType<typeof requestAlarmDownload | typeof fetchAlarmsExport | typeof fetchAlarmsExportFailure>;

/** The cloud tells all open apps of the user where an export is: only the one that asked for it saves it. */
export function* watchAlarmDownloads() {
  const news = yield* actionChannel<News>(
    [requestAlarmDownload.type, fetchAlarmsExport.type, fetchAlarmsExportFailure.type],
    buffers.expanding(4),
  );
  let awaited = 0;
  let lastAsked = 0;
  while (true) {
    const event = yield* take(news);
    if (event.type === fetchAlarmsExport.type) {
      lastAsked = event.payload.setting === 'download' ? 1 : 0;
      awaited += lastAsked;
    } else if (event.type === fetchAlarmsExportFailure.type) {
      awaited -= lastAsked;
      lastAsked = 0;
    } else if (awaited > 0) {
      awaited -= 1;
      yield* call(safeSaga(alarmDownloadFile), event.link);
    }
  }
}
