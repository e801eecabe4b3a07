// What is wrong with a machine, by an alarm or by an event of an analysis.
export { AlarmDetailsActionType, AlarmsDetailsActions } from './alarmDetails/actions';
export { getAlarmDetails } from './alarmDetails/requests';
export { FetchVAEventDiagnosisActions, type VAEventDiagnosis } from './eventDiagnosis';
