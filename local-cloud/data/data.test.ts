/*
 * Tests the data routes by sending requests to a test cloud, just as a client would. Each test
 * gets a cloud of its own from `beforeEach`, which `afterEach` closes, so widgets and battery
 * changes of one test don't reach the next. Because readings are worked out from sensor, datapoint
 * and time, the tests can compare answers with one another instead of with stored numbers.
 */
import { startTestCloud } from '../testing/cloud';
import type { Point } from './readings';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

const devices = 'device/orgs/acme/devices';
const temperature = 114;

/**
 * Answers hold their points under the dpid, so the helper picks the list of the one datapoint it
 * asked for.
 */
const read = async (query: string, way = 'historical_data_without_sampling') => {
  const { body } = await cloud.as('admin@acme.test')(
    'GET',
    `${devices}/1/datapoints/${way}?dpids=${temperature}&${query}`,
  );
  return (body.data as Record<string, Point[]>)[temperature]!;
};

test('one datapoint reads the same in every answer, newest first', async () => {
  // An end in the past gives both requests the same upper limit, however much time passes between
  // them.
  const end = Date.now() - 60_000;
  const newest = await read(`maxPoints=200&end=${end}`);
  // With one-second steps this period holds 199 or 200 moments. Spread over 50 points, that is a
  // stride of 4, so the sampled moments are among the 200 newest.
  const sampled = await read(`maxPoints=50&start=${end - 199_000}&end=${end}`, 'historical_data');
  const known = new Map(newest.map(([time, value]) => [time, value]));

  expect(newest).toHaveLength(200);
  expect(newest[0]![0]).toBeGreaterThan(newest[1]![0]);
  expect(sampled).toHaveLength(50);
  expect(sampled.every(([time, value]) => known.get(time) === value)).toBe(true);
});

// The second PUT finds its datapoint covered by the first widget and answers with that one, so the
// list still has one entry.
test('a chart that two phones ask for is made once', async () => {
  const admin = cloud.as('admin@acme.test');
  const widgets = [{ settings: { widget_type: 'line', show: true, datapoint_ids: [temperature] } }];
  await admin('PUT', `${devices}/1/widgets`, { widgets });
  const again = await admin('PUT', `${devices}/1/widgets`, { widgets });
  const all = await admin('GET', `${devices}/1/widgets`);
  expect(again.body).toEqual({ widgets });
  expect(all.body).toEqual({ widget: widgets });
});

test('a replaced battery counts from nothing, and its earlier readings stay', async () => {
  const admin = cloud.as('admin@acme.test');
  const charge = async () => {
    const query = `dpids=119&maxPoints=1&end=${Date.now() - 86_400_000}`;
    const { body } = await admin('GET', `${devices}/1/datapoints/historical_data_without_sampling?${query}`);
    return body.data;
  };
  const before = await charge();
  await admin('PATCH', `${devices}/1/derived_datapoints/119`, { reset_value: 0 });
  const { body } = await admin('GET', `${devices}/1`);
  expect(body.batt_remaining).toBe(100);
  // A day ago lies before the replacement, so the old fill level must still count. With the new
  // 100 percent the reading would be 0.
  expect(await charge()).toEqual(before);
  expect((await admin('PATCH', `${devices}/1/derived_datapoints/114`, { reset_value: 0 })).status).toBe(400);
});
