// What other features and the app may use of the alarms. The record and the words for it: core/records/alarm.
export { AlarmCountActionTypes, AlarmCountStatus, AlarmsCountActions } from './count/counts';
export { ALARMS_EXPORT_ACTION_TYPES, alarmsExportActions } from './export/exporting';
export { AlarmListActionTypes, AlarmsListActions } from './list/actions';
export * from './list/filters';
export { sortAlarms } from './list/held';
export type { AlarmListState } from './list/reducer';
export { getAlarmList } from './list/alarmList';
export { alarmStatusColorMap, severityColor, severityColorMap } from './looks';
export { AlarmNotesActions } from './notes/actions';
export * from './selectors';
export { UpdateAlarmsStatusActions, UpdateAlarmsStatusActionTypes } from './status/marking';
