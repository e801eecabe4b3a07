// What other features and the app may use of the alarms. The record and the words for it: core/records/alarm.
export { AlarmCountActionTypes, AlarmsCountActions } from './count/actions';
export { AlarmCountStatus } from './count/reducer';
export { ALARMS_EXPORT_ACTION_TYPES, alarmsExportActions } from './export/actions';
export { AlarmListActionTypes, AlarmsListActions } from './list/actions';
export * from './list/filters';
export { sortAlarms } from './list/held';
export type { AlarmListState } from './list/reducer';
export { getAlarmList } from './list/requests';
export { alarmStatusColorMap, severityColor, severityColorMap } from './looks';
export { AlarmNotesActions, AlarmNotesActionTypes } from './notes/actions';
export * from './selectors';
export { UpdateAlarmsStatusActions, UpdateAlarmsStatusActionTypes } from './status/actions';
