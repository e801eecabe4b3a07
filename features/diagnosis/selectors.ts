import type { RootState } from '@/core/store';

export const selectAlarmDetails = (state: RootState) => state.features.alarms.alarmDetails;
export const getVAEventDiagnosisState = (state: RootState) => state.features.workflow.va.vaEventDiagnosis;
