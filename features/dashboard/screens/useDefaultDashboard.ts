import { useEffect } from 'react';
import { showToast } from '@/core/http';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch } from '@/core/store';
import { selectDashboard } from '../selection/selectDashboard';
import { useFeatureConfigRestrictedDashboardList } from '../selection/useFeatureConfigRestrictedDashboardList';
import type { DashboardRecord } from '../types';
import { DashboardUUIDAlias } from '../types';

const pickDefault = (dashboards: readonly DashboardRecord[]): DashboardRecord | undefined => {
  const own = dashboards.find(({ is_default }) => is_default);
  if (own) return own;
  console.info('Default dashboard not set, selecting the first dashboard instead');
  return dashboards[0];
};

/** Opens the user's own dashboard where none is chosen. */
export const useDefaultDashboard = (): void => {
  const dispatch = useAppDispatch();
  const { status, dashboardListData, selectedDashboardUUID: selected } = useFeatureConfigRestrictedDashboardList();
  const isWanted = status === 'SUCCESS' && (!selected || selected === DashboardUUIDAlias.DEFAULT_DASHBOARD);
  useEffect(() => {
    if (!isWanted) return;
    const dashboard = pickDefault(dashboardListData);
    if (dashboard) {
      console.info('Selecting default dashboard');
      selectDashboard(dispatch, dashboard.dashboard_uuid, globalNavigationRef);
    } else dispatch(showToast('', 'No dashboards present', 'info'));
    // The list may change while the choice stands.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, isWanted]);
};
