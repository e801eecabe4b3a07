// What other features and the app may use of the dashboards. Components are in views.ts, so that workflows never load the kit.
export { SetDefaultDashboardActions, SetDefaultDashboardActionTypes } from './defaultDashboard/defaultDashboard';
export * from './editing/dashboards';
export * from './editing/items';
export { DashboardItemsActions, DashboardItemsActionTypes } from './items/dashboardItems';
export { DashboardListActions, DashboardListActionTypes } from './list/dashboardList';
export { selectDashboard } from './selection/selectDashboard';
export type { DashboardItemRecord, DashboardRecord } from './types';
export { DashboardUUIDAlias } from './types';
