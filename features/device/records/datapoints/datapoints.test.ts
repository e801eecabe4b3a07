import { waitms } from '@/core/api/waitms';
import type { DatapointRecord, DeviceWidgetSetting } from '@/core/records/datapoint';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { datapointActions as Actions } from './actions';
import { datapoints } from './datapoints';
import { orderDatapoints, orderGasSensorDatapoints } from './order';
import { datapointReducer } from './reducer';
import { LIVE_DATA_CONFIG_STATUS, VIEW_CONFIG_STATUS } from './types';

const datapoint = (dpid: number, datapoint_type = '', sensor_type = ''): DatapointRecord => ({
  dpid,
  dp_name: datapoint_type,
  datapoint_type,
  sensor_type,
});
const line = (...datapoint_ids: number[]): DeviceWidgetSetting => ({
  settings: { widget_type: 'line', show: true, datapoint_ids },
});
const hidden = (widget: DeviceWidgetSetting) => ({ settings: { ...widget.settings, show: false } });

it.each([
  [
    'what the table lacks follows the last that it has',
    ['SNS_TEMP_ENV', 'A', 'SNS_TOTAL_VIBRATION_ENERGY', 'B'],
    '2:1,0:15,1:16,3:17',
  ],
  ['without any known quantity the cloud decides', ['B', 'A'], '0:1,1:2'],
  ['equal places keep the order of the cloud', ['SNS_CSQ', 'SNS_DI_FLOW'], '0:22,1:22'],
  ['signal quality stands first of the housekeeping', ['SNS_SIM_SLOT', 'SNS_ACC_Z_AXIS_4'], '1:13,0:28'],
])('orders datapoints: %s', (_, types, numbers) => {
  const ordered = orderDatapoints(types.map((type, index) => datapoint(index, type)));
  expect(ordered.map(({ dpid, sequence_id }) => `${dpid}:${sequence_id}`).join()).toBe(numbers);
});

it('orders the datapoints of a gas sensor by name', () => {
  const ordered = orderGasSensorDatapoints([datapoint(1, 'Status'), datapoint(2, 'Other'), datapoint(3, 'Gas ID')]);
  expect(ordered.map(({ dp_name, sequence_id }) => `${dp_name} ${sequence_id}`)).toEqual([
    'Gas ID 2',
    'Status 7',
    'Other 8',
  ]);
});

const startFetch = () => startWorkflow(datapoints.watch, { reducer: datapointReducer });
const widgetsPath = 'orgs/acme/devices/7/widgets';
const serve = (datapoints: DatapointRecord[], widget?: DeviceWidgetSetting[], deviceId = 7) => {
  fakeCloud.answers(`GET orgs/acme/devices/${deviceId}/datapoints?vibration_analysis=false`, datapoints);
  fakeCloud.answers(`GET orgs/acme/devices/${deviceId}/widgets`, { widget });
};

it('creates the missing widgets only and hides housekeeping with all that shares its widget', async () => {
  const shared = line(1, 2);
  serve(
    [datapoint(1, 'SNS_TEMP_ENV'), datapoint(2, 'SNS_BAT_TIME', 'sns_bat_time'), datapoint(3, 'SNS_HMD')],
    [line(1), shared],
  );
  const created = { ...line(3), widget_uuid: 'new' };
  fakeCloud.answers(`PUT ${widgetsPath}`, { widgets: [created] });
  const flow = startFetch();
  flow.send(Actions.fetchDatapoints({ slug: 'acme', deviceId: 7 }));
  await flow.actions();
  expect(fakeCloud.requests().at(-1)).toMatchObject({ method: 'PUT', body: { widgets: [line(3)] } });
  expect(flow.state.status).toBe('SUCCESS');
  expect(Object.values(flow.state.datapointConfigs).map(({ widget_settings }) => widget_settings)).toEqual([
    hidden(shared),
    hidden(shared),
    created,
  ]);
});

it.each([
  ['no sensor is named', undefined, [], undefined, 'ERROR'],
  ['the new widgets are refused', { slug: 'acme', deviceId: 7 }, [datapoint(1)], [], 'ERROR'],
  ['a sensor without datapoints needs none', { slug: 'acme', deviceId: 7 }, [], undefined, 'SUCCESS'],
  ['every datapoint has its widget', { slug: 'acme', deviceId: 7 }, [datapoint(1)], [line(1)], 'SUCCESS'],
])('a fetch ends when %s', async (_, request, datapoints, widgets, status) => {
  serve(datapoints, widgets);
  const flow = startFetch();
  flow.send(Actions.fetchDatapoints(request));
  expect(await flow.actions()).toHaveLength(1);
  expect(flow.state.status).toBe(status);
});

it('creates no widgets for a sensor whose own ones could not be read', async () => {
  serve([datapoint(1)]);
  fakeCloud.answers(`PUT ${widgetsPath}`, { widgets: [line(1)] });
  const flow = startFetch();
  flow.send(Actions.fetchDatapoints({ slug: 'acme', deviceId: 7 }));
  await flow.actions();
  expect(fakeCloud.requests().map(({ method }) => method)).toEqual(['GET', 'GET']);
  expect(flow.state.status).toBe('ERROR');
});

it('drops what comes late about a sensor that was left', async () => {
  fakeCloud.answers('GET orgs/acme/devices/7/datapoints?vibration_analysis=false', () =>
    waitms(500).then(() => [datapoint(1)]),
  );
  fakeCloud.answers(`GET ${widgetsPath}`, { widget: [line(1)] });
  serve([datapoint(2)], [line(2)], 8);
  const flow = startFetch();
  flow.send(Actions.fetchDatapoints({ slug: 'acme', deviceId: 7 }));
  flow.send(Actions.fetchDatapoints({ slug: 'acme', deviceId: 8 }));
  await flow.actions();
  await flow.pass(500);
  expect(await flow.actions()).toHaveLength(1);
  expect(Object.keys(flow.state.datapointConfigs)).toEqual(['2']);

  flow.send(Actions.fetchDatapoints({ slug: 'acme', deviceId: 7 }));
  flow.send(Actions.resetDatapoints());
  await flow.pass(500);
  expect(await flow.actions()).toEqual([]);
  expect(flow.state).toMatchObject({ status: 'INIT', datapointConfigs: {} });
});

it('keeps topics and charts by datapoint until the next list', () => {
  const actions = [
    Actions.datapointsSuccess([datapoint(1), datapoint(2)]),
    Actions.fetchTopic({ dpid: 1 }),
    Actions.fetchTopicFailure({ dpid: 1 }),
    Actions.fetchTopicSuccess({ topics: { 2: 'two', 9: 'nine' } }),
    Actions.closeTopic({ dpid: 2, slug: 'acme', device_id: 7, dp_id: 2 }),
    Actions.fetchChartConfig({ dpid: 1, slug: 'acme', device_id: 7 }),
    Actions.setChartConfigFailure({ dpid: 2 }),
    Actions.resetDatapoints(),
  ];
  const state = actions.reduce(datapointReducer, undefined as never);
  expect(state).toMatchObject({ status: 'INIT', datapointConfigs: {} });
  expect(state.liveDataConfigs).toEqual({
    1: { status: LIVE_DATA_CONFIG_STATUS.ERROR, topic: '' },
    2: { status: LIVE_DATA_CONFIG_STATUS.INIT, topic: 'two' },
    9: { status: LIVE_DATA_CONFIG_STATUS.READY, topic: 'nine' },
  });
  expect(state.viewConfigs).toMatchObject({
    1: { status: VIEW_CONFIG_STATUS.FETCHING },
    2: { status: VIEW_CONFIG_STATUS.READY },
  });
});

it('holds a value that the user set against what is reported later', () => {
  const set = datapointReducer(undefined, Actions.setData({ slug: 'acme', deviceId: 7, dpid: 1, value: { value: 5 } }));
  const state = [1, 2].reduce(
    (next, dpid) => datapointReducer(next, Actions.setLastDataValue({ dpid, value: { value: 8 } })),
    set,
  );
  expect(state.lastDataValue).toEqual({ 1: { value: 5, userSet: true }, 2: { value: 8 } });
});
