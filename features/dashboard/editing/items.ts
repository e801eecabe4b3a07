// Creating, changing and deleting the items of a dashboard.
import { httpDelete, httpGet, httpPost, httpPut } from '@/core/api/verbs';
import { DeletionStatus, editSlice, EditStatus, typesOf } from './editSlice';

interface OfItem {
  slug: string;
  dashboard_item_uuid: string;
}

interface WithConfig {
  slug: string;
  config: unknown;
}

const itemPath = ({ slug, dashboard_item_uuid }: OfItem) => `orgs/${slug}/dashboard_item/${dashboard_item_uuid}`;

export const widgetDetails = editSlice({
  prefix: 'FETCH_WIDGET_DETAILS',
  processId: 'GET_WIDGET_DETAILS',
  result: { key: 'widgetDetailsData', empty: [] },
  isRead: true,
  send: ({ slug, widget_uuid }: { slug: string; widget_uuid: string }) =>
    httpGet(`orgs/${slug}/dashboard_widgets/${widget_uuid}`),
});

export const WIDGET_DETAILS_ACTIONS = {
  getWidgetDetails: widgetDetails.request,
  handleGetWidgetDetailsSuccess: widgetDetails.success,
  handleGetWidgetDetailsFailure: widgetDetails.failure,
  resetState: widgetDetails.reset,
};
export const WIDGET_DETAILS_ACTION_TYPES = typesOf(widgetDetails);
export const widgetDetailsStatus = EditStatus;

export const itemCreation = editSlice({
  prefix: 'CREATE_DASHBOARD_ITEM',
  processId: 'CREATE_DASHBOARD_ITEM',
  result: { key: 'createDashboardItemData', empty: {} },
  send: ({ slug, dashboard_uuid, config }: WithConfig & { dashboard_uuid: string }) =>
    httpPost(`orgs/${slug}/dashboard_item`, { config, dashboard_uuid }),
});

export const CREATE_DASHBOARD_ITEM_ACTIONS = {
  createDashboardItem: itemCreation.request,
  handleCreateDashboardItemSuccess: itemCreation.success,
  handleCreateDashboardItemFailure: itemCreation.failure,
  resetState: itemCreation.reset,
};
export const CREATE_DASHBOARD_ITEM_ACTION_TYPES = typesOf(itemCreation);
export const CreateDashboardItemStatus = EditStatus;

export const itemUpdate = editSlice({
  prefix: 'UPDATE_DASHBOARD_ITEM',
  processId: 'UPDATE_DASHBOARD_ITEM',
  result: { key: 'updateDashboardItemData', empty: {} },
  send: ({ config, ...item }: WithConfig & OfItem) => httpPut(itemPath(item), { config }),
});

export const UPDATE_DASHBOARD_ITEM_ACTIONS = {
  updateDashboardItem: itemUpdate.request,
  handleUpdateDashboardItemSuccess: itemUpdate.success,
  handleUpdateDashboardItemFailure: itemUpdate.failure,
  resetState: itemUpdate.reset,
};
export const UPDATE_DASHBOARD_ITEM_ACTION_TYPES = typesOf(itemUpdate);
export const UpdateDashboardItemStatus = EditStatus;

/** Its success names the deleted item, which leaves the open dashboard. */
export const itemDeletion = editSlice({
  prefix: 'DELETE_DASHBOARD/DELETE_DASHBOARD_ITEM',
  processId: 'DELETE_DASHBOARD_ITEM',
  toasts: {
    success: 'Dashboard Item deleted successfully!',
    failure: 'Dashboard Item could not be deleted!',
  },
  send: async (item: OfItem) => {
    await httpDelete(itemPath(item));
    return item.dashboard_item_uuid;
  },
});

export const deleteDashboardItemActions = {
  deleteDashboardItem: itemDeletion.request,
  deleteDashboardItemSuccess: itemDeletion.success,
  deleteDashboardItemFailure: itemDeletion.failure,
  deleteDashboardItemReset: itemDeletion.reset,
};
export const DELETE_DASHBOARD_ITEM_ACTION_TYPES = typesOf(itemDeletion);
export const deleteDashboardItemStatus = DeletionStatus;
