/*
 * Checks the widget query, the gathering of answers, the handling of failures and the dashboard's
 * reload. The workflow tests run a watcher with its reducer against a fake cloud, so they cover
 * both halves together. Answers must be registered before the action that asks for them is sent.
 */
import { waitms } from '@/core/api/waitms';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { GetSensorDashboardActions as Dashboard, GetWidgetDataActions as Widget } from './sensorDashboard';
import { getSensorDashboardReducer, getWidgetDataReducer } from './sensorDashboard';
import { getWidgetDataApi } from './sensorDashboard';
import { watchGetSensorDashboardSaga, watchGetWidgetDataSaga } from './sensorDashboard';

const request = { slug: 'acme', widgetUuid: 'w', deviceId: 7 };
const path = 'orgs/acme/generic_dashboard_widget/data?widget_uuid=w&device_id=7';

// The rows cover an end dropped for lack of a datapoint, a zero start left out, a datapoint alone,
// and all three limits together.
it.each([
  [{ startTs: 1, endTs: 2 }, '&start_ts=1'],
  [{ startTs: 0 }, ''],
  [{ dpid: 9 }, '&dpid=9'],
  [{ dpid: 9, startTs: 1, endTs: 2 }, '&dpid=9&start_ts=1&end_ts=2'],
])('asks for a widget with %j', async (limits, tail) => {
  fakeCloud.answers(`GET ${path}${tail}`, 'found');
  await expect(getWidgetDataApi({ ...request, ...limits })).resolves.toBe('found');
});

it('gathers answers as they come, and none of a period that was left', async () => {
  // Datapoint 1 answers after 200 ms and the others after 100 ms, so the order of arrival differs
  // from the order of asking.
  for (const [dpid, ms] of [
    [1, 200],
    [2, 100],
    [3, 100],
  ] as const) {
    fakeCloud.answers(`GET ${path}&dpid=${dpid}`, () => waitms(ms).then(() => dpid));
  }
  const flow = startWorkflow(watchGetWidgetDataSaga, { reducer: getWidgetDataReducer });
  // Asked before the reset, so its answer must not show up although its 100 ms pass during the
  // test.
  flow.send(Widget.fetchWidgetData({ ...request, dpid: 3 }));
  flow.send(Widget.fetchWidgetDataReset());
  for (const dpid of [1, 2]) flow.send(Widget.fetchWidgetData({ ...request, dpid }));
  await flow.pass(200);
  await flow.actions();
  // 2 arrives first and 1 last, hence the list `[2, 1]` and `data` 1.
  expect(flow.state).toMatchObject({ status: 'SUCCESS', data: 1, widgetDataList: [2, 1] });
});

it('remembers what failed, and asks for it until it comes', async () => {
  fakeCloud.refuses(`GET ${path}`, 503);
  const flow = startWorkflow(watchGetWidgetDataSaga, { reducer: getWidgetDataReducer });
  flow.send(Widget.fetchWidgetData(request));
  await flow.actions();
  expect(flow.state.failedRequests).toEqual([request]);
  await flow.pass(5000);
  await flow.actions();
  // Still exactly one entry after five more seconds of refusals: failures of the same request must
  // not pile up.
  expect(flow.state.failedRequests).toEqual([request]);
  fakeCloud.answers(`GET ${path}`, 'found');
  // No second fetch is sent: the answer has to come from the workflow asking again by itself.
  await flow.pass(10_000);
  await flow.actions();
  expect(flow.state).toMatchObject({ widgetDataList: ['found'], failedRequests: [] });
});

it('says that a dashboard could not be loaded again', async () => {
  const flow = startWorkflow(watchGetSensorDashboardSaga, { reducer: getSensorDashboardReducer });
  const fetch = Dashboard.fetchSensorDashboard({ slug: 'acme', deviceType: 'Korvi1' });
  const address = 'GET orgs/acme/generic_dashboard?dashboard_type=sensor_health&device_type=Korvi1';
  fakeCloud.answers(address, { widgets: [] });
  flow.send(fetch);
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', data: { widgets: [] } });
  // The same address now refuses, so the earlier success must not hide the new error.
  fakeCloud.refuses(address, 500);
  flow.send(fetch);
  await flow.actions();
  expect(flow.state.status).toBe('ERROR');
});
