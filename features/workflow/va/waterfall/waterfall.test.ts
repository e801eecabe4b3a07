/*
 * Checks the waterfall at two levels. Series reduction, datapoint order and the event filter are
 * called as plain functions, while the later tests run both watchers against a fake cloud, from
 * applied settings to the finished chart data. Those tests begin with start(), let part of the
 * time pass, change something while the event list is loading or after it, and then wait long
 * enough for the remaining answers.
 */
import { all, call } from 'typed-redux-saga';
import type { showToast } from '@/core/feedback/toasts';
import { fakeCloud } from '@/test/fakeCloud';
import { startVAWorkflow } from '@/test/vaWorkflow';
import type { ChartPoint } from '../chartTypes';
import { watchTAWaterfallModifySettingsAction } from './modifyWatcher';
import { reduceConsecutiveDuplicates, transformWaterfallDataToPlotDataArray } from './reduceSeries';
import { getFilteredWaterfallEvents } from './selectEvents';
import { watchLatestTAWaterfallSettingsAction } from './waterfallWatcher';

/**
 * A missing y becomes 0, so an empty ys gives a flat line at 0.
 */
const series = (xs: number[], ys: number[]) => xs.map((x, place): ChartPoint => [x, ys[place] ?? 0]);
/**
 * Includes both ends: upTo(20, 2) holds the 11 numbers from 0 to 20.
 */
const upTo = (end: number, step = 1) => Array.from({ length: end / step + 1 }, (_, place) => place * step);

// The expected values show how a run of equal values is thinned by its width in x. Up to a width
// of 10 only its two ends remain; a width of 20 gives points 2 apart, 25 gives points 3 apart plus
// the end at 25, and 100 gives points 10 apart. Some of these points, such as x = 2 in the wide
// run, are not in the input at all.
it.each([
  ['nothing', [], [], []],
  ['one point', [1], [5], [1]],
  ['two equal points', [0, 1], [1, 1], [0, 1]],
  ['a flat line', upTo(100), [], upTo(100, 10)],
  ['a wide run before a step', [0, 5, 20, 30], [1, 1, 1, 2], [...upTo(20, 2), 30]],
  ['a run of 25', [0, 10, 25, 26], [1, 1, 1, 2], [...upTo(24, 3), 25, 26]],
  ['a run of exactly 10', [0, 4, 10, 11], [1, 1, 1, 2], [0, 10, 11]],
  ['changing values', [0, 1, 2], [1, 2, 1], [0, 1, 2]],
  ['a run up to the end', [0, 1, 2, 3, 4], [1, 1, 1, 2, 2], [0, 2, 3, 4]],
])('of %s keeps the shape', (_, xs, ys, expected) => {
  // Compares only the x values, so the table says nothing about y.
  expect(reduceConsecutiveDuplicates(series(xs, ys)).map(([x]) => x)).toEqual(expected);
});

it('stacks the datapoints of an answer by their numbers', () => {
  const [five, seventeen] = [series([5], []), series([17], [])];
  // JavaScript lists integer-like keys in ascending order, so 5 precedes 17 although the literal
  // names 17 first.
  const event_data = { 17: { data: seventeen, raw_dp_name: '' }, 5: { data: five, raw_dp_name: '' } };
  expect(transformWaterfallDataToPlotDataArray({ event_data })).toEqual([five, seventeen]);
});

/**
 * Builds the id from name and speed, which keeps the ids of the fixtures below distinct, for
 * example 'accelerometer25' and 'accelerometer0'.
 */
const event = (event_name: string, event_speed_hz: number | null) => ({
  event_id: event_name + event_speed_hz,
  event_name,
  event_speed_hz,
  event_date: '',
  event_time: '',
});
/**
 * The table below refers to these events by index, so a new one belongs at the end.
 */
const events = [
  event('accelerometer', 25),
  event('Structure borne', 25),
  event('accelerometer', 0),
  event('accelerometer', null),
];

it.each([
  ['sns_accelerometer', false, [0]],
  ['sns_accelerometer', true, [0, 2, 3]],
  ['sns_mic_struct_borne', false, [1]],
  ['sns_temperature', true, []],
  [undefined, true, []],
])('offers for %s, without speeds %p, the events %j', (sensor_type, isSpeed0Enabled, expected) => {
  const datapoint = sensor_type && { dpid: 1, dp_name: '', datapoint_type: '', sensor_type };
  const offered = getFilteredWaterfallEvents(events, datapoint || null, isSpeed0Enabled);
  expect(offered).toEqual(expected.map(place => events[place]));
});

/**
 * The dpid 70 recurs in the paths and as the key in event_data; all of them have to agree, or no
 * answer is found for the request.
 */
const axial = { dpid: 70, dp_name: 'Axial', datapoint_type: '', sensor_type: 'sns_accelerometer' };
/**
 * The unit is part of the path, so a test that switches to another unit has to register answers of
 * its own.
 */
const spectrumOf = (id: number) => `GET orgs/acme/devices/7/event_data?event_id=${id}&dpids=70&unit=G` as const;

/**
 * Uses the time zone of the machine that runs the test, encoded because zone names usually contain
 * a slash.
 */
const zone = encodeURIComponent(new Intl.DateTimeFormat().resolvedOptions().timeZone);
const eventsOf = (startTS: number, endTS: number) =>
  `GET orgs/acme/devices/7/events?start=${startTS}&end=${endTS}&timezone=${zone}&dpids=70` as const;

/** Three events, whose list comes after a second. */
const start = () => {
  // A speed of 25 lets the events through the filter whether or not speed 0 is enabled.
  const list = [1, 2, 3].map(event_id => ({ ...event('accelerometer', 25), event_id }));
  const late = () => new Promise(resolve => setTimeout(() => resolve(list), 1000));
  fakeCloud.answers(eventsOf(1, 2), late);
  for (const { event_id } of list) {
    // The x of the single point equals the event's id, so an expectation can tell whose spectrum
    // was drawn.
    const event_data = { 70: { data: [[event_id, 1]], raw_dp_name: 'Axial 3200' } };
    fakeCloud.answers(spectrumOf(event_id), { event_data });
  }
  const va = startVAWorkflow(function* watch() {
    yield* all([
      call(watchLatestTAWaterfallSettingsAction, 'acme'),
      call(watchTAWaterfallModifySettingsAction, 'acme'),
    ]);
  });
  va.change({
    dateTimeRange: { startTS: 1, endTS: 2 },
    selectedSensors: [{ deviceID: 7, deviceName: '', name: 'Axial', dpids: [], isSelected: true }],
    selectedSensorDatapoint: axial,
    yAxisUnit: 'G',
  });
  va.apply();
  return va;
};

it('tells only once that the service is away', async () => {
  const { flow, state } = start();
  // Replaces the answers that start() registered. This works because the spectra are requested
  // only once the list has come, after 1000 ms.
  for (const id of [1, 2, 3]) fakeCloud.refuses(spectrumOf(id), 503);
  await flow.pass(1100);
  const shown = (await flow.actions()).filter(({ type }) => type === 'FRAMEWORK/TOAST/SHOW');
  // All three failures carry the same toast id, which is what makes them one message to the user.
  expect(shown.map(toast => (toast as ReturnType<typeof showToast>).notification.options.toastId)).toEqual(
    [1, 2, 3].map(() => 'CLOUD_AWAY'),
  );
  expect(state().vaMasterController.waterfallDataState.status).toBe('ERROR');
});

it('draws its events in another unit that is applied while their list is on its way', async () => {
  const { flow, state, change, apply } = start();
  await flow.pass(500);
  for (const id of [1, 2, 3]) {
    const path = `GET orgs/acme/devices/7/event_data?event_id=${id}&dpids=70&unit=inches%2Fsecond` as const;
    fakeCloud.answers(path, { event_data: { 70: { data: [[id, 1]], raw_dp_name: 'Axial 3200' } } });
  }
  // Applied at 500 ms, with the first list still loading. A change of unit alone needs no new
  // list, but the status PROGRESS makes the watcher fetch it again, hence the 1500 ms that follow.
  change({ yAxisUnit: 'inches/second' });
  apply();
  await flow.pass(1500);
  await flow.actions();
  expect(state()).toMatchObject({
    taWaterfallEvents: { status: 'SUCCESS' },
    vaMasterController: { waterfallDataState: { status: 'SUCCESS', yAxisUnit: 'inches/second' } },
  });
});

it('chooses from the window that was chosen last, though the list of another one comes later', async () => {
  fakeCloud.answers(eventsOf(3, 4), [{ ...event('accelerometer', 25), event_id: 4 }]);
  const { flow, state, change } = start();
  await flow.pass(500);
  // The window is changed but not applied. The answer for 3 to 4 has no delay, so 1100 ms in total
  // cover both lists.
  change({ dateTimeRange: { startTS: 3, endTS: 4 } });
  await flow.pass(600);
  await flow.actions();
  expect(state().vaMasterController.qSettings.selectedWaterfallEvents).toMatchObject([{ event_id: 4 }]);
});

it('stacks as many events as were last asked for, also while the list is on its way', async () => {
  const { flow, state, change, apply } = start();
  await flow.pass(1100);
  // A new datapoint object with the same dpid counts as a change and reloads the list, yet the
  // fake answers still fit.
  change({ selectedSensorDatapoint: { ...axial, dp_name: 'Axial 3200' } });
  apply();
  await flow.pass(500);
  // Changed halfway through the second loading. Of the events 1, 2 and 3 the last two remain.
  change({ maxWaterfallEventCount: 2 });
  apply();
  await flow.pass(1000);
  await flow.actions();
  expect(state().vaMasterController.waterfallDataState).toMatchObject({
    status: 'SUCCESS',
    chartData: { plotDataArray: [[[2, 1]], [[3, 1]]], eventArray: [{ event_id: 2 }, { event_id: 3 }] },
  });
});

it('leaves each event its own spectrum, also beside one without any', async () => {
  const { flow, state } = start();
  // Registered before the list arrives. Event 1 lacks raw_dp_name, and event 2 has no datapoint
  // 70; its empty series must keep its place, because spectra and events are matched by index.
  fakeCloud.answers(spectrumOf(1), { event_data: { 70: { data: [[1, 1]] } } });
  fakeCloud.answers(spectrumOf(2), { event_data: {} });
  await flow.pass(2000);
  await flow.actions();
  expect(state().vaMasterController.waterfallDataState).toMatchObject({
    status: 'SUCCESS',
    chartData: {
      plotDataArray: [[[1, 1]], [], [[3, 1]]],
      eventArray: [{ event_id: 1 }, { event_id: 2 }, { event_id: 3 }],
    },
  });
});
