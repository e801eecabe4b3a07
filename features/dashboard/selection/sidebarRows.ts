// Which dashboards the sidebar offers, and which of them is open.
import type { DashboardListState } from '../list/dashboardList';
import { type DashboardRecord, DashboardUUIDAlias } from '../types';

const stacks = ['DashboardStack', 'DashboardListStack'];

interface SidebarRow {
  name: string;
  uuid: string;
}

const defaultPlace = (dashboards: readonly DashboardRecord[]): number =>
  Math.max(
    0,
    dashboards.findIndex(({ is_default }) => is_default),
  );

const toList: SidebarRow = { name: 'View all', uuid: DashboardUUIDAlias.DASHBOARD_LIST };

export const sidebarRows = ({ status, dashboardListData }: DashboardListState): SidebarRow[] => {
  if (status === 'SUCCESS')
    return [...dashboardListData.map(({ name, dashboard_uuid: uuid }) => ({ name, uuid })), toList];
  // After a failure only the way to the list's own screen is offered, which reports the failure and can try again.
  return status === 'ERROR' ? [toList] : [];
};

/** -1 where no dashboard is on screen, or none that is listed. */
export const activeRow = (list: DashboardListState, stackName: string): number => {
  const { selectedDashboardUUID: selected, dashboardListData: dashboards } = list;
  if (!selected || !stacks.includes(stackName)) return -1;
  if (selected === DashboardUUIDAlias.DEFAULT_DASHBOARD) return dashboards.length > 0 ? defaultPlace(dashboards) : -1;
  return sidebarRows(list).findIndex(({ uuid }) => uuid === selected);
};
