// Reducers and watchers that the stores of alarms and of the analysis mount: each keeps the state of its own diagnosis.
export { alarmsDetailsReducer } from './alarmDetails/reducer';
export { watchAlarmsDetailsSagas } from './alarmDetails/saga';
export { vaEventDiagnosisReducer, watchVAEventDiagnosisSagas } from './eventDiagnosis';
