// What other features and the app may use of the dashboards.
import type { Dispatch } from 'redux';
import type { OpensScreens } from '@/core/navigation';
import { action } from '@/core/sagas/operation';

export const DashboardListActions = {
  updateSelectedDashboardUUID: action(
    'FEATURES/DASHBOARD/DASHBOARD_LIST_UPDATE_SELECTED_DASHBOARD_UUID',
    (dashboardUUID: string) => ({
      payload: dashboardUUID,
    }),
  ),
};

/** "list" opens the list of dashboards. */
export const selectDashboard = (dispatch: Dispatch, dashboardUUID: string, navigation: OpensScreens): void => {
  dispatch(DashboardListActions.updateSelectedDashboardUUID(dashboardUUID));
  if (dashboardUUID === 'list') navigation.navigate('DashboardListStack', { screen: 'DashboardListScreen' });
  else navigation.navigate('DashboardStack', { screen: 'DashboardScreen' });
};

export { FetchAssetDashboardActions, FetchAssetWidgetActions, type AssetAlarm } from './assetImageData/actions';
