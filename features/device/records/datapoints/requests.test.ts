// What is asked of the cloud, and sent to sensors, for single datapoints.
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { watchDeviceDataSaga } from '@/features/device/records/store';
import { datapointActions as Actions } from './actions';
import { datapointReducer } from './reducer';

const device = 'orgs/acme/devices/7';
const of = (dpid: number) => ({ slug: 'acme', device_id: 7, dpid });
const start = () => startWorkflow(watchDeviceDataSaga, { reducer: datapointReducer });

it('keeps the topics that the cloud names and stays quiet without them', async () => {
  fakeCloud.answers(`GET ${device}/mqtt-stream?dpids=3%2C7`, { 3: 'three' });
  const flow = start();
  flow.send(Actions.fetchAllTopics([3, 7], 7, 'acme'));
  expect(await flow.actions()).toEqual([Actions.fetchTopicSuccess({ topics: { 3: 'three' } })]);
  expect(flow.state.liveDataConfigs[3]?.topic).toBe('three');
  flow.send(Actions.fetchAllTopics([9], 7, 'acme'));
  expect(await flow.actions()).toEqual([Actions.fetchTopicFailure()]);
});

it('says so when a topic could not be closed', async () => {
  const flow = start();
  flow.send(Actions.closeTopic({ ...of(3), dp_id: 4 }));
  expect(toastTexts(await flow.actions())).toEqual(['Failed to close subscription']);
  expect(fakeCloud.requests()[0]?.path).toBe(`${device}/datapoints/4/close-topics`);
});

it('draws a line where no chart is configured, and shows progress meanwhile', async () => {
  const flow = start();
  flow.send(Actions.fetchChartConfig(of(3)));
  expect(await flow.actions()).toEqual([
    showProgressFor('GET_VIEW_CONFIG_3'),
    removeProgressFor('GET_VIEW_CONFIG_3'),
    Actions.chartConfigFailure({ dpid: 3, config: { chartType: 'LINE_CHART' } }),
  ]);
  const config = { chartType: 'TABLE' };
  fakeCloud.answers(`POST ${device}/datapoints/3/graph_config`, { dpid: 3, config });
  flow.send(Actions.setChartConfig({ ...of(3), config }));
  expect(await flow.actions()).toContainEqual(Actions.setChartConfigSuccess({ dpid: 3, config }));
  expect(fakeCloud.requests().at(-1)?.body).toEqual({ config });
});

it('sends a value to the sensor and tells how that went', async () => {
  const flow = start();
  const request = Actions.setData({ slug: 'acme', deviceId: 7, dpid: 9, value: { value: 1.5, userSet: false } });
  flow.send(request);
  expect(toastTexts(await flow.actions())).toEqual(['Failed to send data to device']);
  fakeCloud.answers(`POST ${device}/actions`, { data: 'done' });
  flow.send(request);
  const actions = await flow.actions();
  expect(toastTexts(actions)).toEqual(['Value sent to device successfully']);
  expect(actions).toContainEqual(Actions.setDataSuccess({ dpid: 9, data: 'done' }));
  expect(fakeCloud.requests()[0]?.body).toEqual({
    request_type: 'c2d_set_sensor_value',
    payload: { dpid: 9, value: 1.5 },
  });
});

it('reads one datapoint over a period', async () => {
  fakeCloud.answers(`GET ${device}/datapoints/9/historical_data?start=1000&end=2000`, { data: [[1, 2]] });
  const flow = start();
  const period = { slug: 'acme', deviceId: 7, dpid: 9, startDate: new Date(1000), endDate: new Date(2000) };
  flow.send(Actions.fetchDataProgress(period));
  expect(await flow.actions()).toContainEqual(Actions.fetchDataSuccess({ dpid: 9, data: [[1, 2]] }));
  flow.send(Actions.fetchDataProgress({ ...period, dpid: 8 }));
  expect(await flow.actions()).toContainEqual(Actions.fetchDataFailure({ dpid: 8 }));
});
