/*
 * Checks how the dashboard's queries turn answers into figures: steps of readings, battery lists,
 * waterfalls and map entries. The computations are called directly, while the fetching functions
 * get their answers from `fakeCloud`, registered by method, path and parameters. An answer has to
 * be registered before the call that needs it. Small builders make the readings, events, alarms
 * and devices, and the map tests count ages from a fixed time.
 */
import type { AlarmRecord } from '@/core/records/alarm';
import type { DeviceRecord } from '@/core/records/device';
import { fakeCloud } from '@/test/fakeCloud';
import { fetchBatteryStatus } from './battery';
import { formMapChartQueryResult, getRadius, mapProblem } from './map/mapResult';
import { aggregateData } from './rawData/aggregate';
import { fetchDeviceData, seriesOf } from './rawData/fetch';
import { fetchWaterfall } from './waterfall/fetchWaterfall';

const minuteUs = 60_000_000;
/**
 * Values start at 3 and rise by one, so a total shows which readings went into it: at(0, 10, 130)
 * has the values 3, 4 and 5.
 */
const at = (...minutes: number[]) => minutes.map((minute, place) => [minute * minuteUs, place + 3] as const);

// In the first row the hour from 0 still takes minute 60, so it counts 3 readings and minute 61
// opens a step with 1. In the second, 3 + 4 make 7, and the next step starts at minute 130 itself.
// The root mean square of 3 and 4 is the root of 25 / 2 = 12.5. The average of 4, null and 8 is 12
// / 2 = 6, as null isn't counted either.
it.each([
  [
    'a reading at the end of a step belongs to it',
    at(0, 30, 60, 61),
    'Count',
    1,
    'Hours',
    at(0, 61).map(([time], place) => [time, place ? 1 : 3]),
  ],
  [
    'a gap opens the next step',
    at(0, 10, 130),
    'Sum',
    60,
    'Minutes',
    [
      [0, 7],
      [130 * minuteUs, 5],
    ],
  ],
  ['strength is the root of the mean square', at(0, 1), 'RMS', 1, 'Days', [[0, Math.sqrt(12.5)]]],
  [
    'what is missing counts for nothing',
    [[0, 4] as const, [minuteUs, null] as const, [2 * minuteUs, 8] as const],
    'Average',
    1,
    'Hours',
    [[0, 6]],
  ],
  ['nothing changes without a function', at(5, 0), 'None', 1, 'Hours', at(5, 0)],
])('%s', (_, readings, type, duration, span, steps) =>
  expect(aggregateData(readings, type, duration, span)).toEqual(steps),
);

it.each([
  ['Median', 'Hours', 'Invalid aggregation function'],
  ['Sum', 'Moons', 'Invalid span type'],
])('%s by %s fails', (type, span, message) => expect(() => aggregateData(at(0), type, 1, span)).toThrow(message));

const readingsPath = 'GET orgs/acme/devices/7/datapoints/historical_data_without_sampling';

it('reads the last readings of each sensor, recordings by their peak, or fails as a whole', async () => {
  const peak = { peak_amplitude: 0.5 };
  // The recording [0, 5, peak] has to come out as [5, 0.5]: its second item is the time and its
  // peak amplitude the value.
  fakeCloud.answers(`${readingsPath}?dpids=9&maxPoints=2`, { data: { 9: [[0, 5, peak]] } });
  const device = { deviceId: 7, datapoints: [{ dpid: 9 }] };
  const query = { type: 'device', data: { devices: [device], recordCount: 2 } };
  const [answer] = await fetchDeviceData('acme', query);
  const datapoint = { dpid: 9, dp_name: 'Heat', datapoint_type: '', sensor_type: '' };
  const known = [{ device_id: 7, datapoints: [datapoint] }];
  expect(seriesOf(answer!, known, [{ id: 7, name: 'Mill' }])).toEqual([
    { device: expect.objectContaining({ name: 'Mill' }), datapoint, data: [[5, 0.5]] },
  ]);
  // Only sensor 7 has an answer here, so the request for sensor 8 fails and takes the readings of
  // 7 with it.
  const both = { ...query, data: { devices: [device, { ...device, deviceId: 8 }], recordCount: 2 } };
  await expect(fetchDeviceData('acme', both)).rejects.toBeDefined();
  // Without `recordCount` and `duration` nothing limits the readings, so nothing is requested and
  // the list is empty.
  await expect(fetchDeviceData('acme', { type: 'device', data: { devices: [device] } })).resolves.toEqual([]);
});

// A threshold of 0 is treated like a missing one: both ask for 365 days.
it.each([
  [{}, 365],
  [{ days_left_min_threshold: 0 }, 365],
  [{ days_left_min_threshold: 30 }, 30],
])('%j lists the emptiest batteries of the next %i days first', async (query, days) => {
  // The places become the device ids, and 80, 5, 40 arrive unsorted. The extra record below has no
  // device id and must not show up in the result.
  const batteries = [80, 5, 40].map((batt_remaining, device_id) => ({ device_id, batt_remaining }));
  fakeCloud.answers(`GET orgs/acme/battery_status?days_left_min_threshold=${days}`, [
    { batt_remaining: 1 },
    ...batteries,
  ]);
  const found = await fetchBatteryStatus('acme', query);
  expect(found.map(({ batt_remaining }) => batt_remaining)).toEqual([5, 40, 80]);
});

const event = (id: number) => ({
  event_id: String(id),
  event_name: '',
  event_speed_hz: 1,
  event_date: 'May 1',
  event_time: `${id}`,
});
/**
 * The ids run from 1 to 25, so the last twenty events begin with 6.
 */
const events = Array.from({ length: 25 }, (_, place) => event(place + 1));
const waterfallQuery = { deviceId: 7, datapointId: 9, deviceName: 'Mill' };

/**
 * Registers the same answer for each of the 25 events; a test that needs another one for a single
 * event sets it afterwards.
 */
const serveSpectra = (series: object) => {
  for (const { event_id } of events)
    fakeCloud.answers(`GET orgs/acme/devices/7/event_data?event_id=${event_id}&dpids=9&unit=inches%2Fsecond`, {
      event_data: series,
    });
};

it.each([
  ['the last twenty', undefined, 20, undefined],
  ['what was picked, in the order of the list', ['5', '2'], 2, undefined],
  ['nothing when nothing is picked', [], 0, 'No events selected'],
])('a waterfall shows %s', async (_, picked, count, warning) => {
  serveSpectra({
    9: {
      data: [
        [1, 2],
        [2, 3],
      ],
    },
  });
  const result = await fetchWaterfall('acme', waterfallQuery, events, picked);
  expect(result).toMatchObject({ deviceName: 'Mill', warning });
  expect(result.chartData.plotDataArray).toHaveLength(count);
  // Picking 5 and then 2 still gives 2 and 5. Without a choice the slice starts at 25 - 20 = 5,
  // and with an empty choice at 25, which leaves nothing.
  expect(result.chartData.eventArray).toEqual(picked?.length ? [event(2), event(5)] : events.slice(25 - count));
  // The list to choose from stays complete, however few events are drawn.
  expect(result.allEventList).toHaveLength(25);
  expect(result.allEventList[0]).toEqual({ id: '1', name: 'May 1 - 1' });
});

it('a waterfall leaves each event its own spectrum, also beside one without any', async () => {
  serveSpectra({ 9: { data: [[1, 2]] } });
  // Replaces the answer for event 2 only. Its empty spectrum has to keep its place, as spectra and
  // events belong together by position.
  fakeCloud.answers('GET orgs/acme/devices/7/event_data?event_id=2&dpids=9&unit=inches%2Fsecond', { event_data: {} });
  const { chartData } = await fetchWaterfall('acme', waterfallQuery, events, ['2', '5']);
  expect(chartData).toEqual({ plotDataArray: [[], [[1, 2]]], eventArray: [event(2), event(5)] });
});

it('says why a waterfall stays empty', async () => {
  // The two warnings tell apart events without data and a list without events.
  serveSpectra({});
  expect((await fetchWaterfall('acme', waterfallQuery, events, undefined)).warning).toBe(
    'No data found for selected events',
  );
  expect((await fetchWaterfall('acme', waterfallQuery, [], undefined)).warning).toBe('No events found');
});

const dayMs = 86_400_000;
const nowMs = 200 * dayMs;
/**
 * `created` is counted back from `nowMs`: an alarm of 9 days begins on day 191.
 */
const alarm = (device_ids: (number | null)[], severity: string, days: number, status = 'NEW') =>
  ({
    device_ids,
    severity,
    status,
    created: nowMs - days * dayMs,
    anomaly: `${severity} ${days}`,
  }) as unknown as AlarmRecord;
const device = (id: number) =>
  ({ id, name: `Sensor ${id}`, fq_dg_path: '', location: { lat: 1, long: 2 } }) as DeviceRecord;

it('puts each chosen sensor on the map once, by its worst and then oldest alarm', () => {
  // For sensor 42 the fatal alarms beat the warning, and the one of 3 days beats the one of 1 day.
  // Sensor 1 isn't chosen, and the only alarm of sensor 7 is settled.
  const alarms = [
    alarm([42, null, 1], 'ALERT_WARNING', 9),
    alarm([42], 'ALERT_FATAL', 1),
    alarm([42], 'ALERT_FATAL', 3),
    alarm([7], 'ALERT_FATAL', 5, 'FIXED'),
  ];
  // '7' and 7 are one sensor, which keeps the text because it comes first. 99 is not among the
  // devices but still counts, which makes 3.
  const query = { manual: ['42', '7', 7, 99] };
  const { mapChartAlarmData, ...counts } = formMapChartQueryResult(
    query,
    [device(42), device(7), device(1)],
    alarms,
    nowMs,
  );
  expect(counts).toEqual({ deviceCount: 3, alarmCount: 1 });
  expect(mapChartAlarmData.ALERT_FATAL).toEqual([
    {
      location: { lat: 1, long: 2 },
      alarmInfo: { deviceId: 42, name: 'Sensor 42', age: '3 days ago', radius: 19, anomaly: 'ALERT_FATAL 3' },
    },
  ]);
  // Sensor 7 comes before 99 by its id, and 99 is listed without a name and a location.
  expect(mapChartAlarmData.ALERT_NONE).toEqual([
    { location: { lat: 1, long: 2 }, alarmInfo: { deviceId: '7', name: 'Sensor 7', radius: 16 } },
    { location: undefined, alarmInfo: { deviceId: 99, name: undefined, radius: 16 } },
  ]);
  expect([0, 108, 109].map(getRadius)).toEqual([16, 124, 116]);
});

// The last row has a list, though an empty one, so it gets past the question for devices and ends
// at the missing alarms.
it.each([
  [{ selection: 'auto' }, /to with a Class/],
  [{ selection: 'auto', auto: {} }, /not yet supported/],
  [{ selection: 'manual' }, /at least one device/],
  [{ selection: 'manual', manual: [] }, /no Alarms to be displayed/],
])('%j tells what is missing', (query, text) =>
  expect(mapProblem(query, formMapChartQueryResult(query, [device(1)], [], nowMs))).toMatch(text),
);
