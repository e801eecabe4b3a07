// What the store root takes from here: watchers.
import { all, call } from 'typed-redux-saga';
import { watchAllOpenWebSocketSaga } from '@/core/channels/websocket/manager';
import { watchAlarmDownloads } from './alarmDownloads';
import { watchOwnChanges } from './ownChanges';
import { watchOwnRecord } from './ownRecord';
import { watchReturns } from './missedNews';
import { watchWebsocketMessageHandlerSaga } from './saga';

export function* watchWebsocketSaga() {
  yield* all([
    // Before the websockets, whose restart is such a return and names the organisation anew.
    call(watchReturns),
    call(watchAlarmDownloads),
    call(watchWebsocketMessageHandlerSaga),
    call(watchAllOpenWebSocketSaga),
    call(watchOwnChanges),
    call(watchOwnRecord),
  ]);
}
