import type { Dispatch } from 'redux';
import type { OpensScreens } from '@/core/navigation';
import { DashboardListActions } from '../list/dashboardList';
import { DashboardUUIDAlias } from '../types';

/** The one way to a dashboard, or to the list of them. */
export const selectDashboard = (
  dispatch: Dispatch,
  dashboardUUID: string,
  navigation: Pick<OpensScreens, 'navigate'>,
): void => {
  dispatch(DashboardListActions.updateSelectedDashboardUUID(dashboardUUID));
  if (dashboardUUID === DashboardUUIDAlias.DASHBOARD_LIST)
    navigation.navigate('DashboardListStack', { screen: 'DashboardListScreen' });
  else navigation.navigate('DashboardStack', { screen: 'DashboardScreen' });
};
