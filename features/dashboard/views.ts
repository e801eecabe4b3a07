// Components of the dashboards that other features and the app may draw.
export { SidebarDashboardList } from './selection/SidebarDashboardList';
