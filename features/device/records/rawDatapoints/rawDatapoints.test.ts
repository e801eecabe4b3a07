import { waitms } from '@/core/api/waitms';
import type { DatapointRecord } from '@/core/records/datapoint';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { RawDatapointsActions as Actions } from './rawDatapoints';
import { mergeDeviceDatapointsAcrossDevices } from './merge';
import { rawDatapoints } from './rawDatapoints';
import { watchRawDatapointListSaga } from './rawDatapoints';
import { RawDeviceDatapointsStatus as Status } from './rawDatapoints';

const datapoint = (dpid: number, datapoint_type: string, dp_name = `${datapoint_type} ${dpid}`): DatapointRecord => ({
  dpid,
  dp_name,
  datapoint_type,
  sensor_type: '',
});

it('merges quantities that several sensors have', () => {
  const devices = [
    { device_id: 1, datapoints: [datapoint(10, 'HEAT'), datapoint(11, 'NOISE')] },
    { device_id: 2, datapoints: [datapoint(20, 'HEAT')] },
  ];
  expect(mergeDeviceDatapointsAcrossDevices({ datapoints: devices })).toEqual([
    { ...datapoint(10, 'HEAT'), deviceIdAndDpidMap: { 1: 10, 2: 20 }, otherNames: { 20: 'HEAT 20' } },
    { ...datapoint(11, 'NOISE'), deviceIdAndDpidMap: { 1: 11 } },
  ]);
});

it('takes of several bands of a sensor the one that it names', () => {
  const devices = [
    { device_id: 1, datapoints: [datapoint(10, 'BAND', '1X'), datapoint(11, 'BAND', '2X')] },
    {
      device_id: 2,
      datapoints: [datapoint(20, 'BAND', '2X'), datapoint(21, 'BAND', '1X'), datapoint(22, 'BAND', '3X')],
    },
    { device_id: 3, datapoints: [datapoint(30, 'BAND', '4X'), datapoint(31, 'BAND', '5X')] },
  ];
  expect(mergeDeviceDatapointsAcrossDevices({ datapoints: devices })).toMatchObject([
    { ...datapoint(10, 'BAND', '1X'), deviceIdAndDpidMap: { 1: 10, 2: 21, 3: 30 }, otherNames: { 30: '4X' } },
  ]);
});

const ids = Array.from({ length: 31 }, (_, index) => index + 1);
const first = `GET orgs/acme/devices/datapoints?device_ids=${ids.slice(0, 30).join()}` as const;
const second = 'GET orgs/acme/devices/datapoints?device_ids=31';
const start = () => startWorkflow(watchRawDatapointListSaga, { reducer: rawDatapoints });

it('asks for at most 30 sensors at once and keeps their order, whichever answer comes first', async () => {
  fakeCloud.answers(first, () => waitms(500).then(() => ({ datapoints: [{ device_id: 1, datapoints: [] }] })));
  fakeCloud.answers(second, { datapoints: [{ device_id: 31, datapoints: [] }] });
  const flow = start();
  flow.send(Actions.fetchRawDatapoints('acme', ids));
  await flow.pass(500);
  await flow.actions();
  expect(flow.state.datapointsList.map(({ device_id }) => device_id)).toEqual([1, 31]);
});

it('fails as a whole and remembers for whom', async () => {
  fakeCloud.answers(first, { datapoints: [{ device_id: 1, datapoints: [] }] });
  fakeCloud.refuses(second, 500);
  const flow = start();
  flow.send(Actions.fetchRawDatapoints('acme', ids));
  await flow.actions();
  expect(flow.state).toMatchObject({ status: Status.ERROR, datapointsList: [], deviceIdList: ids });
});

it('a scrapped sensor costs the others nothing', async () => {
  fakeCloud.answers('GET orgs/acme/devices/datapoints?device_ids=1', { datapoints: [{ device_id: 1 }] });
  fakeCloud.answers('GET orgs/acme/devices/datapoints?device_ids=3', { datapoints: [{ device_id: 3 }] });
  const flow = start();
  flow.send(Actions.fetchRawDatapoints('acme', [1, 2, 3]));
  await flow.actions();
  expect(flow.state.datapointsList.map(({ device_id }) => device_id)).toEqual([1, 3]);
  flow.send(Actions.fetchRawDatapoints('acme', [2, 4]));
  await flow.actions();
  expect(flow.state.status).toBe(Status.ERROR);
});

it('answers an empty list at once', async () => {
  const flow = start();
  flow.send(Actions.fetchRawDatapoints('acme', []));
  await flow.actions();
  expect(flow.state.status).toBe(Status.READY);
  expect(fakeCloud.requests()).toEqual([]);
});

it('never takes what comes late from an organisation that was left', async () => {
  fakeCloud.answers(second, () => waitms(500).then(() => ({ datapoints: [{ device_id: 31, datapoints: [] }] })));
  fakeCloud.answers(second.replace('acme', 'beta') as typeof second, { datapoints: [] });
  const flow = start();
  flow.send(Actions.fetchRawDatapoints('acme', [31]));
  flow.send(Actions.resetRawDatapointsState());
  flow.send(Actions.fetchRawDatapoints('beta', [31]));
  await flow.pass(500);
  await flow.actions();
  expect(flow.state).toMatchObject({ status: Status.READY, datapointsList: [], request: { slug: 'beta' } });
});

it('answers only what was asked for last, by name', async () => {
  fakeCloud.answers(second, () => waitms(500).then(() => ({ datapoints: [{ device_id: 31, datapoints: [] }] })));
  fakeCloud.answers('GET orgs/acme/devices/datapoints?device_ids=7', { datapoints: [] });
  const flow = start();
  const late = Actions.fetchRawDatapoints('acme', [7]);
  flow.send(Actions.fetchRawDatapoints('acme', [31]));
  flow.send(late);
  await flow.pass(500);
  expect(await flow.actions()).toEqual([Actions.fetchRawDatapointsSuccess([], late.payload)]);
});
