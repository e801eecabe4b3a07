import type { RootState } from '@/core/store';

export const selectDashboardList = (state: RootState) => state.features.dashboard.dashboardList;
export const selectDashboardItems = (state: RootState) => state.features.dashboard.dashboardItems;
