// What other features and the app may use of the dashboards.
export { SidebarDashboardList } from './SidebarDashboardList';
