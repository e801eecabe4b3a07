// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { all, call } from 'typed-redux-saga';
import { alarmsCountReducer } from './count/reducer';
import { watchAlarmsCountSagas } from './count/saga';
import { alarmsDetailsReducer, watchAlarmsDetailsSagas } from '@/features/diagnosis/store';
import { alarmsExportReducer } from './export/reducer';
import { watchAlarmsExportSagas } from './export/saga';
import { alarmsListReducer } from './list/reducer';
import { watchAlarmsListSagas } from './list/saga';
import { updateAlarmsStatusReducer } from './status/reducer';
import { watchUpdateAlarmsSagas } from './status/saga';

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
export { watchAlarmNotesSaga } from './notes/saga';
