import type { LinkEvent } from '../link/pageEnd';
import { initialDashboard, reduceDashboard } from './dashboard/state';
import { initialDeviceData, openIndex, reduceDeviceData } from './deviceData/state';
import { readOrbit } from './orbit/state';
import { answerOf } from './sensorDashboard/state';
import { peakText } from './trendline/peakText';
import { initialTrendline, reduceTrendline } from './trendline/state';
import { shownLines } from './trendline/trendPlan';
import { readSpectra } from './waterfall/spectra';
import { initialWaterfall, reduceWaterfall } from './waterfall/state';

// The records here hold only what a rule reads.
const after = <State, Event>(
  reduce: (state: State, event: Event) => State,
  start: State,
  ...events: LinkEvent[]
): State => (events as Event[]).reduce(reduce, start);
const fields = (own: Record<string, unknown>): LinkEvent => ({ kind: 'fields', fields: own });
const post = (type: string, data: unknown = null): LinkEvent => ({ kind: 'post', type, data });
const mailTo =
  (field: string, isPast = false) =>
  (type: string, data: unknown): LinkEvent => ({ kind: 'envelope', field, type, data, isPast });

describe('dashboard', () => {
  const battery = { chart: { type: 'battery_status' }, data: [{ device_id: 1 }] };

  test('next and previous stop at the ends, and a shorter list moves the shown widget back', () => {
    const three = fields({ chartOptionsArray: [{}, {}, {}] });
    const next = post('type.nextWidgetPress');
    expect(after(reduceDashboard, initialDashboard, three, next, next, next).shown).toBe(2);
    expect(after(reduceDashboard, initialDashboard, three, next, next, post('type.prevWidgetPress')).shown).toBe(1);
    expect(after(reduceDashboard, initialDashboard, three, next, next, fields({ chartOptionsArray: [{}] })).shown).toBe(
      0,
    );
  });

  test('a replaced battery stays away until its list comes anew', () => {
    const gone = after(
      reduceDashboard,
      initialDashboard,
      fields({ chartOptionsArray: [battery, {}] }),
      post('type.dashboardRemoveBatteryReplacedDevice', { deviceId: 1 }),
    );
    const isHidden = (state: typeof gone) => state.replaced.get(state.widgets[0]!)?.has('1') ?? false;
    expect(isHidden(gone)).toBe(true);
    expect(isHidden(after(reduceDashboard, gone, fields({ chartOptionsArray: [battery, { error: 'x' }] })))).toBe(true);
    expect(isHidden(after(reduceDashboard, gone, fields({ chartOptionsArray: [{ ...battery }, {}] })))).toBe(false);
  });
});

describe('device data', () => {
  const mail = mailTo('deviceDataContainerData');
  const past = mailTo('deviceDataContainerData', true);
  const cards = (...dpids: number[]) => ({
    dpDetails: dpids.map(dpid => ({ data: { dpid }, time: 1.7e15, value: 1 })),
  });
  const opened = {
    ...after(reduceDeviceData, initialDeviceData, mail('type.initialDatapointsDetails', cards(7, 8))),
    open: '8',
  };
  const answer = (index: number) => mail('type.indexedChartData', { chartData: [[1.7e15, 5]], index });

  test('only the open card takes readings', () => {
    expect(after(reduceDeviceData, opened, answer(0)).chart.status).toBe('waiting');
    expect(after(reduceDeviceData, opened, answer(1)).chart.readings).toHaveLength(1);
  });

  test('a live reading renews its card, and the chart only once', () => {
    const peak = { peak_amplitude: 9, frequency_at_peak_amp: 49.5 };
    const live = mail('liveData', { liveData: [0, 1.7e15 + 1e6, peak], index: 1 });
    const state = after(reduceDeviceData, opened, answer(1), live, live);
    expect(state.cards[1]).toMatchObject({ reading: { value: 9 }, frequencyAtPeak: '49.5' });
    expect(state.chart.readings.map(({ value }) => value)).toEqual([5, 9]);
  });

  test('the open datapoint stays open when the cards come in another order', () => {
    const state = after(
      reduceDeviceData,
      opened,
      mail('type.initialDatapointsDetails', { dpDetails: [] }),
      mail('type.initialDatapointsDetails', cards(8, 7)),
    );
    expect([openIndex(state), state.chart.status]).toEqual([0, 'waiting']);
  });

  test('a page that starts anew opens what an earlier one had open, but draws no old readings', () => {
    const state = after(
      reduceDeviceData,
      initialDeviceData,
      past('visibilityChange', { index: 1, dpid: '8' }),
      past('type.initialDatapointsDetails', cards(7, 8)),
      past('type.indexedChartData', { chartData: [], index: 1 }),
    );
    expect([openIndex(state), state.chart.status]).toEqual([1, 'waiting']);
  });

  test('a datapoint that was asked for opens once; the next choice is the user’s', () => {
    const asked = mail('type.initialDatapointsDetails', { ...cards(7, 8), dpToHighlight: '8' });
    const state = after(reduceDeviceData, initialDeviceData, asked);
    expect([state.open, state.highlighted]).toEqual(['8', '8']);
    expect(after(reduceDeviceData, { ...state, open: '7' }, asked).open).toBe('7');
  });
});

describe('trend line', () => {
  const mail = mailTo('vaTrendLineChartData');
  const series = (key: string) => ({
    nbDpidKey: key,
    name: key,
    data: [[1.7e12, 2]],
    eventIDs: [1],
    speedHzList: [25],
  });
  const data = {
    yAxisUnit: 'inches/second',
    trendlineDPIDData: [series('a'), series('b')],
    currentValueType: 'Peak',
    targetValueType: 'Peak-to-Peak',
    selectedSeriesNBDpidKeys: ['b'],
  };

  const temperature = { dpidKey: '1_2', name: 'Temperature', color: '', unit: 'C', data: [[1.7e12, 50]] };

  test('an error after a reset shows its text', () => {
    const state = after(
      reduceTrendline,
      initialTrendline,
      mail('type.trendlineChartData', data),
      mail('type.resetChartData', {}),
      mail('type.trendlineChartError', { errorText: 'No data available' }),
    );
    expect([state.status, state.errorText]).toEqual(['error', 'No data available']);
  });

  test('lines that the user had switched off stay off, values are shown as asked', () => {
    const state = after(reduceTrendline, initialTrendline, mail('type.trendlineChartData', data));
    expect(shownLines(state).map(({ key, unit, points }) => [key, unit, points[0]?.[1]])).toEqual([['b', 'in/s', 4]]);
    const asRms = after(
      reduceTrendline,
      state,
      mail('type.valueTypeChange', { valueType: 'RMS' }),
      mail('type.traceChartDataUpdated', { traceChartData: [temperature] }),
    );
    // A temperature has no peak.
    expect(shownLines(asRms).map(({ points }) => points[0]?.[1])).toEqual([expect.closeTo(1.414, 3), 50]);
  });

  test('beside the spectrum of an older event the peak is said to be that of the newest', () => {
    const events = {
      ...series('a'),
      data: [...series('a').data, [1.7e12 + 5, 3]],
      eventIDs: [1, 2],
      speedHzList: [25, 30],
    };
    const message = mail('type.trendlineChartData', {
      ...data,
      trendlineDPIDData: [events],
      peakFrequency: 60,
      freqUnit: 'Hz',
    });
    const state = after(reduceTrendline, initialTrendline, message);
    expect([2, '2', 1].map(shown => peakText(state, shown))).toEqual([
      'Peak frequency: 60 Hz',
      'Peak frequency: 60 Hz',
      'Peak frequency of the newest event: 60 Hz',
    ]);
  });

  test('a page that is loaded anew shows the event and the lines that were chosen on the one before', () => {
    const past = mailTo('vaTrendLineChartData', true);
    const state = after(
      reduceTrendline,
      initialTrendline,
      past('type.trendlineChartData', {
        yAxisUnit: '',
        trendlineDPIDData: [series('a'), series('b')],
        selectedEventID: null,
      }),
      past('type.trendlinePointClickData', { eventID: 5 }),
      past('type.selectedChartSeriesSensorKeys', { nbDpidKeys: ['b'] }),
    );
    expect([state.selectedEventID, [...state.hidden]]).toEqual([5, ['a']]);
  });

  test('points that come newest first are shown in order, each with its own event; one without a time is left out', () => {
    const newestFirst = {
      ...series('a'),
      data: [
        [1.7e12 + 5, 9],
        [null, 4],
        [1.7e12, 2],
      ],
      eventIDs: ['late', 'timeless', 'early'],
      speedHzList: [30, 27, 25],
    };
    const [line] = after(
      reduceTrendline,
      initialTrendline,
      mail('type.trendlineChartData', { yAxisUnit: '', trendlineDPIDData: [newestFirst] }),
    ).lines;
    expect(line?.points.map(([, value]) => value)).toEqual([2, 9]);
    expect(line?.events).toMatchObject({ eventIDs: ['early', 'late'], speedHzList: [25, 30] });
  });

  test('traces on an empty trend line stand alone', () => {
    const state = after(
      reduceTrendline,
      initialTrendline,
      mail('type.trendlineChartData', { yAxisUnit: '', trendlineDPIDData: [{ nbDpidKey: '-1', name: '', data: [] }] }),
      mail('type.traceChartDataUpdated', {
        traceChartData: [temperature],
        forceMergeYAxis: true,
      }),
    );
    expect([shownLines(state).map(({ name }) => name), state.isMerged]).toEqual([['Temperature'], true]);
  });
});

describe('waterfall', () => {
  const ready = (own: Record<string, unknown> = {}, speed: number | null = 25) =>
    fields({
      chartReadyData: {
        waterfallChartData: {
          plotDataArray: [
            [
              [0, 1],
              [100, 2],
            ],
          ],
          eventArray: [{ event_speed_hz: speed }],
        },
        freqUnit: 'Hz',
        yAxisUnit: 'G',
        xAxisRange: null,
        yAxisRange: null,
        ...own,
      },
    });
  const drawn = after(reduceWaterfall, initialWaterfall, ready());
  const zoomedIn = { ...drawn, x: { min: 10.12345, max: 50 } };

  test('new data keeps the user’s zoom as far as it reaches; a range set by hand wins', () => {
    const reset = post('type.resetChartData');
    expect(after(reduceWaterfall, zoomedIn, reset, ready()).x).toEqual({ min: 10.12345, max: 50 });
    expect(after(reduceWaterfall, { ...drawn, x: { min: 50, max: 900 } }, reset, ready()).x).toEqual({
      min: 50,
      max: 100,
    });
    expect(after(reduceWaterfall, zoomedIn, reset, ready({ xAxisRange: { min: 1, max: 2 } })).x).toEqual({
      min: 1,
      max: 2,
    });
  });

  test('a zoom into amplitudes ends with their unit', () => {
    const y = { min: 0, max: 0.5 };
    expect(after(reduceWaterfall, { ...drawn, y }, ready()).y).toEqual(y);
    expect(after(reduceWaterfall, { ...drawn, y }, ready({ yAxisUnit: 'inches/second' })).y).toBeNull();
  });

  test.each([
    ['its own range, come back rounded', { min: 10.123, max: 50 }, { min: 10.12345, max: 50 }],
    ['the whole range', { min: 0, max: 100 }, null],
    ['another range', { min: 20, max: 30 }, { min: 20, max: 30 }],
    ['a range that is none', { min: 0, max: 0 }, null],
  ])('the app writes %s', (_what, written, shown) => {
    expect(after(reduceWaterfall, zoomedIn, fields({ xAxisRange: written })).x).toEqual(shown);
  });

  test.each([
    ['CPM', { min: 0, max: 6000 }, { min: 607.407, max: 3000 }],
    ['Orders', { min: 0, max: 4 }, null],
  ])('in %s the axis and a zoom on it are converted', (unit, limits, shown) => {
    const state = after(reduceWaterfall, zoomedIn, post('type.frequencyUnitChange', unit));
    expect(state.limits?.x).toEqual(limits);
    expect(state.x && Number(state.x.min.toFixed(3))).toBe(shown && shown.min);
  });

  test.each([null, 0])('an event with a speed of %p has no orders: all lines are in Hz', speed => {
    const { limits, unit } = after(reduceWaterfall, initialWaterfall, ready({ freqUnit: 'Orders' }, speed));
    expect([unit, limits?.x]).toEqual(['Hz', { min: 0, max: 100 }]);
  });

  test.each([
    ['one spectrum each', 2, 2, ['a', 'b']],
    ['two spectra each', 4, 2, ['a', 'a', 'b', 'b']],
    ['some that could not be had', 2, 3, [undefined, undefined]],
  ])('events with %s: no line carries a date that may be another’s', (_what, spectra, events, dates) => {
    const plotDataArray = Array.from({ length: spectra }, () => [
      [0, 1],
      [100, 2],
    ]);
    const eventArray = ['a', 'b', 'c'].slice(0, events).map(event_date => ({ event_date, event_speed_hz: 25 }));
    const read = readSpectra({ plotDataArray, eventArray }, 'Orders');
    expect(read.map(({ event }) => event.event_date)).toEqual(dates);
  });

  test('the 3D view goes back to where the app says', () => {
    const turned = { ...drawn, view: { ...drawn.view, alpha: 9, lineGap: 30 } };
    expect(after(reduceWaterfall, turned, post('type.reset3DView', { alpha: 4.75, beta: 1.5 })).view).toEqual(
      initialWaterfall.view,
    );
  });
});

test.each([
  [
    'pairs',
    [
      [1, 2],
      [3, 4],
    ],
  ],
  ['one list for each axis', { horizontal: [1, 3], vertical: [2, 4] }],
])('orbit points come as %s', (_what, data) =>
  expect(readOrbit(data)).toEqual([
    [1, 2],
    [3, 4],
  ]),
);

test('a widget takes the latest answer that names it, else one of its type that names none', () => {
  const answers = [
    { widget_uuid: 'a', data: 1 },
    { widget_uuid: 'a', data: 2 },
    { widget_type: 'T', data: 3 },
    { widget_uuid: 'b', widget_type: 'T', data: 4 },
  ];
  expect(answerOf({ widget_uuid: 'a', widget_type: 'T' }, answers)?.data).toBe(2);
  expect(answerOf({ widget_uuid: 'c', widget_type: 'T' }, answers)?.data).toBe(3);
  expect(answerOf({ widget_uuid: 'c', widget_type: 'U' }, answers)).toBeUndefined();
});
