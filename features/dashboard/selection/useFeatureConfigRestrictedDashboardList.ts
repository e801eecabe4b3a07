import { useMemo } from 'react';
import { useIsFeatureEnabled } from '@/components/hooks/useIsFeatureEnabled';
import { useAppSelector } from '@/core/store';
import type { DashboardListState } from '../list/reducer';
import { selectDashboardList } from '../selectors';

/** The dashboards that the organisation has switched on. */
export const useFeatureConfigRestrictedDashboardList = (): DashboardListState => {
  const list = useAppSelector(selectDashboardList);
  const hasMachineHealth = useIsFeatureEnabled('machine_health_dashboard');
  const hasLeakDetection = useIsFeatureEnabled('leak_detection_dashboard');
  return useMemo(() => {
    const isOn: Record<string, boolean> = { 'Machine Health': hasMachineHealth, 'Leak Detection': hasLeakDetection };
    const shown = list.dashboardListData.filter(({ name }) => !Object.hasOwn(isOn, name) || isOn[name]);
    return { ...list, dashboardListData: shown };
  }, [list, hasMachineHealth, hasLeakDetection]);
};
