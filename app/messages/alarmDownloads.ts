// Exports are fetched one after the other, since each passes through the same temporary file.
import { buffers } from 'redux-saga';
import { actionChannel, call, take } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import { safeSaga } from '@/core/sagas/safeSaga';
import { alarmDownloadFile } from './alarmExport';

export const requestAlarmDownload = action('FRAMEWORK/WEBSOCKET/MESSAGE/ALARM_DOWNLOAD', (link: string) => ({ link }));

export function* watchAlarmDownloads() {
  const waiting = yield* actionChannel<ReturnType<typeof requestAlarmDownload>>(
    requestAlarmDownload.type,
    buffers.expanding(4),
  );
  while (true) {
    const { link } = yield* take(waiting);
    yield* call(safeSaga(alarmDownloadFile), link);
  }
}
