/*
 * Runs the alarm requests through their saga against a fake cloud and compares the actions that
 * come out. The first round is answered, the second refused, using the same two requests.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { FetchAssetDashboardActions as Dashboard, FetchAssetWidgetActions as Widget } from './alarmData';
import { watchAssetImageData } from './alarmData';

/**
 * Verb and full path have to match what the saga builds, including the order of the query's parts.
 */
const dashboardPath = 'GET orgs/acme/generic_dashboard?dashboard_type=asset_dashboard';
const widgetPath = 'GET orgs/acme/generic_dashboard_widget/data?widget_uuid=w&asset_path=12.34';

it('reads the alarms of a machine, and says why it could not', async () => {
  const dashboard = { widgets: [{ widget_type: 'ASSET_ALARMS', widget_uuid: 'w' }] };
  // The first widget has no widget_uuid and is missing from the expected answer, which shows that
  // such entries are dropped.
  fakeCloud.answers(dashboardPath, { widgets: [{ widget_type: 'ASSET_ALARMS' }, ...dashboard.widgets] });
  fakeCloud.answers(widgetPath, { data: [] });
  const flow = startWorkflow(watchAssetImageData);
  // Sends both requests and hands back the resulting actions; used once for each round.
  const answersOf = async () => {
    flow.send(Dashboard.fetchAssetDashboardData('acme', 'asset_dashboard'));
    flow.send(Widget.fetchAssetWidgetData('acme', 'w', '12.34'));
    return flow.actions();
  };
  expect(await answersOf()).toEqual([
    Dashboard.fetchAssetDashboardDataSuccess(dashboard),
    Widget.fetchAssetWidgetDataSuccess({ data: [] }),
  ]);

  // One refusal comes with a text and one without, to cover both wordings of the toast and both
  // forms of the failure action.
  fakeCloud.refuses(dashboardPath, 400, 'No such type');
  fakeCloud.refuses(widgetPath, 500);
  const failed = await answersOf();
  expect(toastTexts(failed)).toEqual([
    'Error while fetching asset dashboard: No such type. Please try again.',
    'Unknown error occurred while fetching asset widget. Please try again.',
  ]);
  expect(failed).toContainEqual(Dashboard.fetchAssetDashboardDataFailure('No such type'));
  expect(failed).toContainEqual(Widget.fetchAssetWidgetDataFailure());
});
