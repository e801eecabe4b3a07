import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { DeviceHistoricalDataFetchActions as Actions } from './historicalData';
import { historicalReducer } from './historicalData';
import { getHistoricalDataWithoutSampling, getHistoricalDataWithSampling } from './historicalData';
import { latestStatusOf } from './historicalData';
import { watchHistoricalDataSaga } from './historicalData';

const base = { slug: 'acme', deviceId: 7, dpids: [12, 15] };
const path = 'orgs/acme/devices/7/datapoints';

it('leaves limits that are 0 or missing to the cloud', async () => {
  const full = 'dpids=12%2C15&maxPoints=5&start=1&end=2';
  fakeCloud.answers(`GET ${path}/historical_data?${full}`, {});
  fakeCloud.answers(`GET ${path}/historical_data_without_sampling?dpids=12%2C15`, {});
  await getHistoricalDataWithSampling({ ...base, maxPoints: 5, startDate: 1, endDate: 2 });
  await getHistoricalDataWithoutSampling({ ...base, maxPoints: 0, startTS: 0 });
  expect(fakeCloud.requests()).toHaveLength(2);
});

it('keeps only what was asked for last, whatever odd readings come with it', async () => {
  const newest = `${path}/historical_data_without_sampling?dpids=12%2C15`;
  const flow = startWorkflow(watchHistoricalDataSaga, { reducer: historicalReducer });
  fakeCloud.answers(`GET ${newest.replace('/7/', '/8/')}`, { data: { 12: [[3, 4]] } });
  fakeCloud.answers(`GET ${newest}`, { data: { 12: [[1, 2], null, [0, 1, null]], 15: null } });
  flow.send(Actions.fetchHistoricalData({ ...base, deviceId: 8 }));
  flow.send(Actions.fetchHistoricalData(base));
  expect(await flow.actions()).toEqual([Actions.fetchHistoricalDataSuccess({ data: { 12: [[1, 2]] } }, base)]);
  expect(flow.state).toMatchObject({ status: 'SUCCESS', historicalConfigs: { data: { 12: [[1, 2]] } } });
  fakeCloud.answers(`GET ${newest}`, { data: null });
  flow.send(Actions.fetchHistoricalData(base));
  await flow.actions();
  expect(flow.state).toMatchObject({ status: 'SUCCESS', historicalConfigs: {} });
});

it('does not take a history that the analysis read for the newest readings', () => {
  const newest = { ...base, maxPoints: 1 };
  const statusAfter = (...requests: (typeof base)[]) => {
    const asked = requests.reduce(
      (state, request) => historicalReducer(state, Actions.fetchHistoricalData(request)),
      historicalReducer(undefined, { type: '' }),
    );
    const first = historicalReducer(asked, Actions.fetchHistoricalDataSuccess({}, requests[0]));
    return latestStatusOf(first, '7');
  };
  expect(statusAfter(newest)).toBe('SUCCESS');
  expect(statusAfter({ ...base })).toBe('INIT');
});
