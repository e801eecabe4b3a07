// Exports are fetched one after the other, since each passes through the same temporary file.
import { buffers } from 'redux-saga';
import { actionChannel, call, take } from 'typed-redux-saga';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { action, type ActionOf } from '@/core/sagas/operation';
import { resetTypes } from '@/core/sagas/resetTypes';
import { safeSaga } from '@/core/sagas/safeSaga';
import { alarmsExportActions } from '@/features/alarms/public';
import { alarmDownloadFile } from './alarmExport';

export const requestAlarmDownload = action('FRAMEWORK/WEBSOCKET/MESSAGE/ALARM_DOWNLOAD', (link: string) => ({ link }));

const { fetchAlarmsExport: asked, fetchAlarmsExportFailure: refused } = alarmsExportActions;
const { openAllWebSocket: listening } = WebSocketActions;

type Request = ActionOf<typeof asked>['payload'];
type News = ActionOf<[typeof requestAlarmDownload, typeof asked, typeof refused, typeof listening][number]>;

/** The cloud makes an export within minutes. One that hasn't come by then never will, and later news mean another. */
const patienceMs = 30 * 60_000;

const firstOf = (slug: string | undefined, awaited: ReadonlyMap<Request, number>) =>
  [...awaited].find(([request, until]) => request.slug === slug && Date.now() < until)?.[0];

/** The cloud tells all open apps of the user where an export is: only the one that asked for it saves it. */
export function* watchAlarmDownloads() {
  const types = [requestAlarmDownload.type, asked.type, refused.type, listening.type, ...resetTypes];
  const news = yield* actionChannel<News>(types, buffers.expanding(4));
  const awaited = new Map<Request, number>();
  let slug: string | undefined;
  while (true) {
    const event = yield* take(news);
    if (event.type === listening.type) ({ slug } = event);
    else if (event.type === refused.type) awaited.delete(event.request);
    else if (event.type === asked.type) {
      if (event.payload.setting === 'download') awaited.set(event.payload, Date.now() + patienceMs);
    } else if (event.type === requestAlarmDownload.type) {
      const own = firstOf(slug, awaited);
      if (own && awaited.delete(own)) yield* call(safeSaga(alarmDownloadFile), event.link);
    } else {
      // The user has logged out.
      awaited.clear();
    }
  }
}
