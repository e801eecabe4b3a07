// How screens read this feature's state.
import type { RootState } from '@/core/store';

export const selectAlarmList = (state: RootState) => state.features.alarms.alarmsList;
export const selectAlarmCounts = (state: RootState) => state.features.alarms.alarmsCount;
export const selectStatusUpdate = (state: RootState) => state.features.alarms.updateAlarmsStatus;
export const selectAlarmsExport = (state: RootState) => state.features.alarms.alarmsExport;
export const selectAlarmNotes = (state: RootState) => state.features.alarmNotes;
