import type { RootState } from '@/core/store';

export const selectActivityLogs = (state: RootState) => state.features.activityLogsReducer;
