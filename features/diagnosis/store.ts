// What the stores of alarms and analysis mount from here: the state of either diagnosis lies in theirs.
export { alarmsDetailsReducer } from './alarmDetails/reducer';
export { watchAlarmsDetailsSagas } from './alarmDetails/saga';
export { vaEventDiagnosisReducer, watchVAEventDiagnosisSagas } from './eventDiagnosis';
