// Dashboards as the organisation service sends them.

export interface DashboardRecord {
  dashboard_uuid: string;
  name: string;
  is_default?: boolean;
  /** The roles that may see it. */
  role_uuids?: string[];
}

/** Stand where a dashboard's id would. */
export const DashboardUUIDAlias = { DASHBOARD_LIST: 'list', DEFAULT_DASHBOARD: 'default' } as const;

/** A widget of a dashboard, or a line between widgets. */
export interface DashboardItemRecord {
  dashboard_item_uuid?: string;
  local_item_uuid?: string;
  config: {
    title?: string;
    type?: string;
    dataConfig?: { query?: unknown };
    viewConfig?: {
      /** "separator" marks a line. */
      type?: string;
      chartType?: string;
      chartSettings?: Record<string, unknown>;
      /** Column, row and width come first. */
      positionMeta?: readonly number[];
    };
  };
}

export interface DashboardItemsAnswer {
  dashboard_items: readonly DashboardItemRecord[];
}
