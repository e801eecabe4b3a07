// What is wrong with a machine, by an alarm or by an event of an analysis.
export { AlarmDetailsActionType, AlarmsDetailsActions, getAlarmDetails } from './alarmDetails';
export { FetchVAEventDiagnosisActions, type VAEventDiagnosis } from './eventDiagnosis';
