/*
 * Asks the analytics service through the real Cube client and holds its figures against the alarm
 * list that the app reads from the same cloud. Each test gets a cloud of its own, started before
 * and closed after it, so no test sees another's changes. The expected values are computed from
 * the list's records and not written down, which lets the sample data change without breaking the
 * tests. The last cases check that refusals reach the client with their message.
 */
import cube from '@cubejs-client/core';
import { startTestCloud, tokenFor } from '../../testing/cloud';

type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;
let cloud: TestCloud;
beforeEach(async () => {
  cloud = await startTestCloud();
});
afterEach(() => cloud.close());

const client = () => cube(`Bearer ${tokenFor('admin@acme.test')}`, { apiUrl: `${cloud.base}analytics/acme/v1` });

/**
 * The same three states as in the list request below; the two must change together or the figures
 * can't agree.
 */
const openAlarms = { member: 'Alarms.status', operator: 'equals' as const, values: ['NEW', 'ACK', 'IN_PROGRESS'] };

test('figures agree with the alarm list', async () => {
  const query = { measures: ['Alarms.count'], dimensions: ['Alarms.severity'], filters: [openAlarms] };
  const [series] = (await client().load(query)).series();
  const list = await cloud.as('admin@acme.test')('GET', 'device/orgs/acme/device_alarms?states=NEW,ACK,IN_PROGRESS');
  const ofSeverity = (severity: string) => list.body.results.filter(alarm => alarm.severity === severity).length;
  // More than one severity is demanded first, since the comparison after it would also hold for an
  // empty series.
  expect(series?.series.length).toBeGreaterThan(1);
  expect(series?.series).toEqual(series?.series.map(({ x }) => ({ x, value: ofSeverity(x) })));
});

test('a time dimension comes in steps, days without anything included', async () => {
  const created = { dimension: 'Alarms.created', granularity: 'day' as const, dateRange: 'last 30 days' };
  const [series] = (await client().load({ measures: ['Alarms.count'], timeDimensions: [created] })).series();
  // The times come without a zone. Reading them as UTC keeps the steps free of clock changes on
  // the machine that runs the test.
  const times = series!.series.map(({ x }) => Date.parse(`${x}Z`));
  // Each time is compared with the one before it, and the set leaves a single value only if all
  // steps are one day long. The service sends no rows for days without alarms; the client fills
  // those in from the date range.
  expect(new Set(times.slice(1).map((time, place) => time - times[place]!))).toEqual(new Set([86_400_000]));
  expect(series!.series.some(({ value }) => value > 0)).toBe(true);
});

test('days are those of the place that a query names', async () => {
  const created = { dimension: 'Alarms.created', granularity: 'day' as const, dateRange: 'last 30 days' };
  const ask = { measures: ['Alarms.count'], timeDimensions: [created] };
  const list = await cloud.as('admin@acme.test')('GET', 'device/orgs/acme/device_alarms');
  for (const timezone of ['America/Los_Angeles', 'Pacific/Auckland']) {
    const [series] = (await client().load({ ...ask, timezone })).series();
    const dayOf = (time: number) => new Date(time).toLocaleDateString('en-CA', { timeZone: timezone });
    // The en-CA format writes a date as year-month-day, which matches the first ten characters of
    // `x`.
    const onDay = (x: string) => list.body.results.filter(alarm => dayOf(Number(alarm.created)) === x.slice(0, 10));
    // The first day began before the period did.
    const days = series!.series.slice(1);
    expect(days.map(({ value }) => value)).toEqual(days.map(({ x }) => onDay(x).length));
  }
});

test.each([
  [{ measures: ['Costs.total'] }, "'total' not found for path 'Costs.total'"],
  [
    { measures: ['Alarms.count'], dimensions: ['Sensors.type'] },
    "Can't find join path to join the tables of this query",
  ],
])('refuses %j', async (query, message) => {
  await expect(client().load(query)).rejects.toThrow(message);
});
