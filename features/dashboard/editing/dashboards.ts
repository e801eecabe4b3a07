// Creating, changing and deleting whole dashboards, alone or with their items.
import { recordOf, text } from '@/core/api/shape';
import { httpDelete, httpPost, httpPut } from '@/core/api/verbs';
import type { DashboardItemRecord } from '../types';
import { DeletionStatus, editSlice, EditStatus, typesOf } from './editSlice';

interface NewDashboard {
  slug: string;
  name: string;
  dashboard_type: unknown;
  meta_data: unknown;
}

interface WithItems {
  slug: string;
  dashboard_data: { name: string; dashboard_types: unknown; meta_data: unknown };
  dashboard_items: readonly DashboardItemRecord[];
}

const post = async (slug: string, body: object) =>
  recordOf<{ dashboard_uuid?: string }>(await httpPost(`orgs/${slug}/dashboard`, body), { dashboard_uuid: text });
const pathOf = (slug: string, uuid: string) => `orgs/${slug}/dashboard/${uuid}`;
const bodyOf = ({ dashboard_data: { name, dashboard_types, meta_data } }: WithItems) => ({
  name,
  dashboard_types,
  meta_data,
});

export const dashboardCreation = editSlice({
  prefix: 'ADD_DASHBOARD',
  processId: 'ADD_DASHBOARD',
  result: { key: 'addDashboardData', empty: {} },
  send: ({ slug, name, dashboard_type, meta_data }: NewDashboard) =>
    post(slug, { name, dashboard_types: [dashboard_type], meta_data }),
});

export const ADD_DASHBOARD_ACTIONS = {
  addDashboard: dashboardCreation.request,
  handleAddDashboardSuccess: dashboardCreation.success,
  handleAddDashboardFailure: dashboardCreation.failure,
  resetState: dashboardCreation.reset,
};
export const ADD_DASHBOARD_ACTION_TYPES = typesOf(dashboardCreation);
export const AddDashboardStatus = EditStatus;

export const dashboardUpdate = editSlice({
  prefix: 'UPDATE_DASHBOARD',
  processId: 'UPDATE_DASHBOARD',
  result: { key: 'updateDashboardData', empty: {} },
  send: (request: NewDashboard & { dashboard_uuid: string; is_default: boolean }) => {
    const { slug, dashboard_uuid, name, is_default, dashboard_type, meta_data } = request;
    return httpPut(pathOf(slug, dashboard_uuid), { name, is_default, dashboard_type, meta_data });
  },
});

export const UPDATE_DASHBOARD_ACTIONS = {
  updateDashboard: dashboardUpdate.request,
  handleUpdateDashboardSuccess: dashboardUpdate.success,
  handleUpdateDashboardFailure: dashboardUpdate.failure,
  resetState: dashboardUpdate.reset,
};
export const UPDATE_DASHBOARD_ACTION_TYPES = typesOf(dashboardUpdate);
export const UpdateDashboardStatus = EditStatus;

/** A dashboard stays, without items, when only these could not be saved. */
export const creationWithItems = editSlice({
  prefix: 'ADD_MULTIPLE_DASHBOARD_ITEMS',
  processId: 'ADD_MULTIPLE_DASHBOARD_ITEMS',
  result: { key: 'addMultipleDashboardItemsData', empty: {} },
  toasts: { success: 'Dashboard created successfully', failure: 'Add Dashboard failed' },
  send: async (request: WithItems) => {
    const created = await post(request.slug, bodyOf(request));
    if (!created.dashboard_uuid) throw new Error('The new dashboard was not told');
    const dashboard_items = request.dashboard_items.map(({ config }) => ({ config }));
    await httpPut(`${pathOf(request.slug, created.dashboard_uuid)}/dashboard_items`, { dashboard_items });
    return created;
  },
});

export const ADD_MULTIPLE_DASHBOARD_ITEMS_ACTIONS = {
  addMultipleDashboardItems: creationWithItems.request,
  handleAddMultipleDashboardItemsSuccess: creationWithItems.success,
  handleAddMultipleDashboardItemsFailure: creationWithItems.failure,
  resetState: creationWithItems.reset,
};
export const ADD_MULTIPLE_DASHBOARD_ITEMS_ACTION_TYPES = typesOf(creationWithItems);
export const AddMultipleDashboardItemsStatus = EditStatus;

export const updateWithItems = editSlice({
  prefix: 'UPDATE_MULTIPLE_DASHBOARD_ITEMS',
  processId: 'UPDATE_MULTIPLE_DASHBOARD_ITEMS',
  result: { key: 'updateMultipleDashboardItemsData', empty: {} },
  toasts: { success: 'Dashboard updated successfully', failure: 'Update Dashboard failed' },
  send: async (request: WithItems & { dashboard_uuid: string }) => {
    const path = pathOf(request.slug, request.dashboard_uuid);
    const dashboard_items = request.dashboard_items.map(({ dashboard_item_uuid, config }) => ({
      dashboard_item_uuid,
      config,
    }));
    const [updated] = await Promise.all([
      httpPut(path, bodyOf(request)),
      httpPut(`${path}/dashboard_items`, { dashboard_items }),
    ]);
    return updated;
  },
});

export const UPDATE_MULTIPLE_DASHBOARD_ITEMS_ACTIONS = {
  updateMultipleDashboardItems: updateWithItems.request,
  handleUpdateMultipleDashboardItemsSuccess: updateWithItems.success,
  handleUpdateMultipleDashboardItemsFailure: updateWithItems.failure,
  resetState: updateWithItems.reset,
};
export const UPDATE_MULTIPLE_DASHBOARD_ITEMS_ACTION_TYPES = typesOf(updateWithItems);
export const UpdateMultipleDashboardItemsStatus = EditStatus;

export const dashboardDeletion = editSlice({
  prefix: 'DELETE_DASHBOARD/DELETE_DASHBOARD',
  processId: 'DELETE_DASHBOARD',
  toasts: {
    success: 'Dashboard deleted successfully!',
    failure: 'Dashboard could not be deleted!',
  },
  send: ({ slug, dashboardUUID }: { slug: string; dashboardUUID: string }) => httpDelete(pathOf(slug, dashboardUUID)),
});

export const deleteDashboardActions = {
  deleteDashboardProgress: dashboardDeletion.request,
  deleteDashboardSuccess: dashboardDeletion.success,
  deleteDashboardFailure: dashboardDeletion.failure,
  deleteDashboardReset: dashboardDeletion.reset,
};
export const DELETE_DASHBOARD_ACTION_TYPES = typesOf(dashboardDeletion);
export const deleteDashboardStatus = DeletionStatus;
