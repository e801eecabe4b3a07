// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { all, call } from 'typed-redux-saga';
import { alarmsCountReducer, watchAlarmsCountSagas } from './count/counts';
import { alarmsDetailsReducer, watchAlarmsDetailsSagas } from '@/features/diagnosis/store';
import { alarmsExportReducer, watchAlarmsExportSagas } from './export/exporting';
import { watchAlarmsListSagas } from './list/alarmList';
import { alarmsListReducer } from './list/reducer';
import { watchFetchAlarmNotesSaga } from './notes/reading';
import { watchSendAlarmNoteSaga } from './notes/sending';
import { updateAlarmsStatusReducer, watchUpdateAlarmsSagas } from './status/marking';

export const alarms = combineReducers({
  alarmsList: alarmsListReducer,
  alarmsCount: alarmsCountReducer,
  alarmDetails: alarmsDetailsReducer,
  updateAlarmsStatus: updateAlarmsStatusReducer,
  alarmsExport: alarmsExportReducer,
});

export function* watchAlarmsSaga() {
  yield* all([
    call(watchAlarmsListSagas),
    call(watchAlarmsCountSagas),
    call(watchAlarmsDetailsSagas),
    call(watchUpdateAlarmsSagas),
    call(watchAlarmsExportSagas),
  ]);
}

export { alarmNotesReducer } from './notes/reducer';

export function* watchAlarmNotesSaga() {
  yield* all([call(watchFetchAlarmNotesSaga), call(watchSendAlarmNoteSaga)]);
}
