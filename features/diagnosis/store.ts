// Reducers and watchers that the stores of alarms and of the analysis mount: each keeps the state of its own diagnosis.
export { alarmsDetailsReducer, watchAlarmsDetailsSagas } from './alarmDetails';
export { vaEventDiagnosisReducer, watchVAEventDiagnosisSagas } from './eventDiagnosis';
