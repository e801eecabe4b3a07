import { useMemo } from 'react';
import { selectFeatureConfig, selectSubOrgs } from '@/components/hooks/account';
import { useIsFeatureEnabled } from '@/components/hooks/useIsFeatureEnabled';
import { useAppSelector } from '@/core/store';
import type { DashboardListState } from '../list/dashboardList';
import { selectDashboardList } from '../selectors';

/**
 * The list without the dashboards that the organisation has switched off. It counts as loading until the organisation's
 * features are known.
 */
export const useFeatureConfigRestrictedDashboardList = (): DashboardListState => {
  const list = useAppSelector(selectDashboardList);
  const hasMachineHealth = useIsFeatureEnabled('machine_health_dashboard');
  const hasLeakDetection = useIsFeatureEnabled('leak_detection_dashboard');
  const areFeaturesDue = useAppSelector(state =>
    [selectFeatureConfig(state), selectSubOrgs(state)].some(({ status }) => status === 'INIT' || status === 'PROGRESS'),
  );
  return useMemo(() => {
    if (list.status === 'SUCCESS' && areFeaturesDue) return { ...list, status: 'PROGRESS', dashboardListData: [] };
    const isOn: Record<string, boolean> = { 'Machine Health': hasMachineHealth, 'Leak Detection': hasLeakDetection };
    const shown = list.dashboardListData.filter(({ name }) => !Object.hasOwn(isOn, name) || isOn[name]);
    return { ...list, dashboardListData: shown };
  }, [list, areFeaturesDue, hasMachineHealth, hasLeakDetection]);
};
