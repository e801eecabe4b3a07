import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { DashboardItemsActions, dashboardItemsReducer } from '../items/dashboardItems';
import {
  DELETE_DASHBOARD_ACTION_TYPES,
  ADD_MULTIPLE_DASHBOARD_ITEMS_ACTIONS,
  creationWithItems,
  dashboardCreation,
  dashboardDeletion,
  dashboardUpdate,
  updateWithItems,
} from './dashboards';
import { EditStatus } from './editSlice';
import { deleteDashboardItemActions, itemCreation, itemDeletion, itemUpdate, widgetDetails } from './items';

const slug = 'acme';
const config = { title: 'Pumps' };
const item = { dashboard_item_uuid: 'i', config };
const data = { name: 'Mill', dashboard_types: ['role'], meta_data: { a: 1 } };

interface Slice {
  request: (payload: never) => { type: string };
  reducer: (state: never, action: { type: string }) => { status: number };
  watch: () => Generator;
}

it.each<[string, Slice, object, string, object | undefined]>([
  ['reads a widget', widgetDetails, { slug, widget_uuid: 'w' }, 'GET orgs/acme/dashboard_widgets/w', undefined],
  [
    'creates an item',
    itemCreation,
    { slug, dashboard_uuid: 'd', config },
    'POST orgs/acme/dashboard_item',
    { config, dashboard_uuid: 'd' },
  ],
  ['changes an item', itemUpdate, { slug, ...item }, 'PUT orgs/acme/dashboard_item/i', { config }],
  ['deletes an item', itemDeletion, { slug, dashboard_item_uuid: 'i' }, 'DELETE orgs/acme/dashboard_item/i', undefined],
  [
    'creates a dashboard',
    dashboardCreation,
    { slug, name: 'Mill', dashboard_type: 'role', meta_data: { a: 1 } },
    'POST orgs/acme/dashboard',
    data,
  ],
  [
    'changes a dashboard',
    dashboardUpdate,
    { slug, dashboard_uuid: 'd', name: 'Mill', is_default: true, dashboard_type: 'role', meta_data: 2 },
    'PUT orgs/acme/dashboard/d',
    { name: 'Mill', is_default: true, dashboard_type: 'role', meta_data: 2 },
  ],
  ['deletes a dashboard', dashboardDeletion, { slug, dashboardUUID: 'd' }, 'DELETE orgs/acme/dashboard/d', undefined],
])('%s and tells of a failure', async (_, slice, payload, path, body) => {
  fakeCloud.answers(path as `${string} ${string}`, { dashboard_uuid: 'd' });
  const flow = startWorkflow(slice.watch, { reducer: slice.reducer as never });
  const statusAfter = async () => {
    flow.send(slice.request(payload as never));
    await flow.actions();
    return (flow.state as { status: number }).status;
  };
  expect(await statusAfter()).toBe(EditStatus.READY);
  expect(fakeCloud.requests()[0]?.body).toEqual(body);
  fakeCloud.refuses(path as `${string} ${string}`, 400);
  expect(await statusAfter()).toBe(EditStatus.ERROR);
});

it('saves items after the dashboard that they belong to, and names a half success a failure', async () => {
  fakeCloud.answers('POST orgs/acme/dashboard', { dashboard_uuid: 'new' });
  fakeCloud.answers('PUT orgs/acme/dashboard/new/dashboard_items', {});
  const { addMultipleDashboardItems } = ADD_MULTIPLE_DASHBOARD_ITEMS_ACTIONS;
  const request = addMultipleDashboardItems({ slug, dashboard_data: data, dashboard_items: [item] });
  const flow = startWorkflow(creationWithItems.watch, { reducer: creationWithItems.reducer });
  flow.send(request);
  expect(toastTexts(await flow.actions())).toEqual(['Dashboard created successfully']);
  expect(fakeCloud.requests().map(({ body }) => body)).toEqual([data, { dashboard_items: [{ config }] }]);
  fakeCloud.refuses('PUT orgs/acme/dashboard/new/dashboard_items', 500);
  flow.send(request);
  expect(toastTexts(await flow.actions())).toEqual(['Add Dashboard failed']);
  expect(flow.state).toEqual({ status: EditStatus.ERROR, addMultipleDashboardItemsData: { dashboard_uuid: 'new' } });
  flow.send(creationWithItems.reset());
  expect(flow.state).toEqual({ status: EditStatus.INIT, addMultipleDashboardItemsData: {} });
});

it('changes a dashboard and its items at the same time', async () => {
  fakeCloud.answers('PUT orgs/acme/dashboard/d', {});
  const flow = startWorkflow(updateWithItems.watch);
  flow.send(updateWithItems.request({ slug, dashboard_uuid: 'd', dashboard_data: data, dashboard_items: [item] }));
  expect(toastTexts(await flow.actions())).toEqual(['Update Dashboard failed']);
  expect(fakeCloud.requests().map(({ body }) => body)).toEqual([data, { dashboard_items: [item] }]);
});

it('takes a deleted item out of the open dashboard', () => {
  const { deleteDashboardItemSuccess: deleted } = deleteDashboardItemActions;
  const loaded = dashboardItemsReducer(
    undefined,
    DashboardItemsActions.handleGetDashboardItemsSuccess({ dashboard_items: [item] }),
  );
  expect(dashboardItemsReducer(loaded, deleted('other')).dashboardItemsData).toEqual({ dashboard_items: [item] });
  expect(dashboardItemsReducer(loaded, deleted('i')).dashboardItemsData).toEqual({ dashboard_items: [] });
  expect(dashboardItemsReducer(undefined, deleted('i')).status).toBe('INIT');
  expect(DELETE_DASHBOARD_ACTION_TYPES.DELETE_DASHBOARD_SUCCESS).toBe(
    'FEATURES/DASHBOARD/DELETE_DASHBOARD/DELETE_DASHBOARD_SUCCESS',
  );
});
