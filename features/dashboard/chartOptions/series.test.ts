import { type AnalyticsResult, type AnalyticsSeries, isByHourMinuteSecondSelected } from './analyticsResult';
import { getCartesianTypeChartSettings } from './cartesian';
import { deepMerge } from './merge';
import { parseSeries } from './series';
import { getStackLineSettings } from './stackLine';
import { getTickInterval, timeAxisFormatter, usTimeAxisNavigatorFormatter } from './timeLabels';

const seriesOf = (key: string, ...points: [x: string, value: number][]): AnalyticsSeries => ({
  key,
  title: `Title of ${key}`,
  series: points.map(([x, value]) => ({ x, value })),
});

const resultOf = (series: AnalyticsSeries[], more: object = {}) =>
  ({ series: () => series, loadResponses: [{ data: [1], annotation: {}, ...more }] }) as unknown as AnalyticsResult;

const timed = { annotation: { dimensions: { 'A.at': { type: 'time' } } } };

it('merges lists by element and leaves its sources alone', () => {
  const base = { a: { b: 1, c: 2 }, list: [{ x: 1 }], text: [1] };
  const merged = deepMerge(base, { a: { c: undefined, d: 3 }, list: [{ y: 2 }, { y: 3 }], text: null });
  expect(merged).toEqual({ a: { b: 1, c: 2, d: 3 }, list: [{ x: 1, y: 2 }, { y: 3 }], text: null });
  expect(base).toEqual({ a: { b: 1, c: 2 }, list: [{ x: 1 }], text: [1] });
});

it.each([
  [
    'numbers rise with their values',
    [
      ['12', 5],
      ['7', 9],
    ],
    {},
    ['7', '12'],
    [9, 5],
  ],
  [
    'words keep their order',
    [
      ['b', 1],
      ['a', 2],
    ],
    {},
    ['b', 'a'],
    [1, 2],
  ],
  [
    'times become milliseconds',
    [
      ['1970-01-01T00:00:02Z', 1],
      ['1970-01-01T00:00:01Z', 2],
    ],
    timed,
    [1000, 2000],
    [2, 1],
  ],
] as const)('%s', (_, points, more, categories, data) => {
  const { xAxisCategories, allSeries } = parseSeries(
    resultOf([seriesOf('A.n', ...(points as unknown as [string, number][]))], more),
  );
  expect(xAxisCategories).toEqual(categories);
  expect(allSeries[0]?.data).toEqual(data);
});

it('finds the settings of a series by its id and older colours by its key', () => {
  const settings = {
    a_b_c: { name: 'Own', yAxis: { tickInterval: '10', min: 0, max: 0, hide: true } },
    lineData: [{ seriesName: 'other', color: 'red' }],
  };
  const { allSeries, yAxisArray } = parseSeries(resultOf([seriesOf('a.b,c'), seriesOf('other')]), 'bar', {}, settings);
  expect(allSeries).toMatchObject([
    { id: 'a_b_c', name: 'Own', yAxis: 0 },
    { name: 'Title of other', color: 'red', yAxis: 1 },
  ]);
  expect(yAxisArray[0]).toMatchObject({ tickInterval: 10, min: 0, max: null, visible: false });
  expect(yAxisArray[1]?.tickInterval).toBeUndefined();
});

const measures = { 'A.n': { title: 'Alarms' }, 'A.age': { title: 'Age' } };
const grouped = (severity: string, measure: keyof typeof measures): AnalyticsSeries => ({
  ...seriesOf(`${severity},${measure}`),
  title: `${severity}, ${measures[measure].title}`,
});
const [high, critical] = [grouped('ALERT_ERROR', 'A.n'), grouped('ALERT_FATAL', 'A.n')];
const highAge = grouped('ALERT_ERROR', 'A.age');

it.each([
  ['one measure has one scale and is told by its groups', [high, critical], {}, [0, 0], ['High', 'Critical']],
  [
    'of two measures each has its own',
    [high, highAge, critical],
    {},
    [0, 1, 0],
    ['High, Alarms', 'High, Age', 'Critical, Alarms'],
  ],
  ['an axis that the widget sets is kept', [high, critical], { max: 40 }, [0, 1], ['High', 'Critical']],
  ['a hidden axis is none of its own', [high, critical], { hide: true, title: '' }, [0, 0], ['High', 'Critical']],
])('%s', (_, series, yAxis, places, names) => {
  const result = resultOf(series, { annotation: { measures } });
  const { allSeries, yAxisArray } = parseSeries(result, 'line', {}, { ALERT_FATAL_A_n: { yAxis } });
  expect(allSeries.map(entry => entry.yAxis)).toEqual(places);
  expect(allSeries.map(({ name }) => name)).toEqual(names);
  expect(yAxisArray[0]).toMatchObject({ title: { text: 'Alarms' }, visible: true });
});

it('puts all series on one axis where asked', () => {
  const single = { singleYAxis: true, singleYAxisTitle: 'g' };
  const { allSeries, yAxisArray } = parseSeries(resultOf([seriesOf('a'), seriesOf('b')]), 'line', single);
  expect(allSeries.map(({ yAxis }) => yAxis)).toEqual([0, 0]);
  expect(yAxisArray.map(({ title }) => title.text)).toEqual(['g', 'g']);
});

it.each([
  ['hour', true],
  ['day', false],
])('steps of an %s are shown with their time: %s', (granularity, isShown) => {
  const query = { timeDimensions: [{ dimension: 'A.at', granularity }] };
  expect(isByHourMinuteSecondSelected(resultOf([], { query }))).toBe(isShown);
});

const drawn = (type: string, settings = {}) =>
  getCartesianTypeChartSettings(settings, type, resultOf([seriesOf('a', ['x', 1])]), 'analytics');

it('lets the settings decide over depth, grid and crosshair', () => {
  expect(drawn('column', { options3d: { alpha: 0 }, grid: { width: 0 }, labelDirection: -45 })).toMatchObject({
    chart: { type: 'column', options3d: { alpha: 10, depth: 20, beta: 40 } },
    xAxis: { gridLineWidth: 1, crosshair: false },
    plotOptions: { series: { dataLabels: { enabled: false, rotation: -45 } } },
  });
  const marked = drawn('line', {
    grid: { disable: true, width: 4 },
    crosshair: { enable: true, color: { hex: '#1' } },
  });
  expect(marked).toMatchObject({
    xAxis: { gridLineWidth: 0, crosshair: { width: 3, color: '#1' } },
    plotOptions: { series: { boostThreshold: 5000 } },
  });
  expect(drawn('Cartesian')).toMatchObject({ chart: { type: 'Cartesian' }, series: [{ type: 'line' }] });
});

const reading = (name: string, ...data: [number, number | string][]) => ({
  device: { id: 1, name },
  datapoint: { dpid: 1, dp_name: 'Heat', datapoint_type: '', sensor_type: '', unit: name === 'A' ? 'g' : undefined },
  data,
});

it('draws readings over time, those in one unit on one axis', () => {
  const result = [reading('A', [3, '1.5'], [1, '2']), reading('B', [2, 4]), reading('A', [2, 5])];
  expect(getCartesianTypeChartSettings({}, 'line', result, 'raw_data')).toMatchObject({
    widgetType: 'raw_data',
    series: [
      {
        name: 'A - Heat',
        data: [
          [1, 2],
          [3, 1.5],
        ],
        yAxis: 0,
      },
      { name: 'B - Heat', yAxis: 1 },
      { yAxis: 0 },
    ],
    yAxis: [{ title: 'g', opposite: false }, { title: 'value', opposite: true }, { title: 'g' }],
  });
});

const chartsIn = (options: object) =>
  (
    options as {
      stack_line_settings_array: { title: { text: string }; chart: { height: number | null }; xAxis: object }[];
    }
  ).stack_line_settings_array;

it('stacks groups, numbers first, over one stretch of time', () => {
  const row = (group: string, second: number) => ({
    xValues: [group, `1970-01-01T00:00:0${second}Z`],
    yValuesArray: [[['A.n'], '7']],
  });
  const pivot = () => [row('pumpA', 5), row('12', 3), row('7', 4), row('7', 2)];
  const result = resultOf([seriesOf('A.n')], { annotation: { measures } });
  const charts = chartsIn(getStackLineSettings({ ...result, pivot }, {}, 'analytics'));
  expect(charts.map(({ title }) => title.text)).toEqual(['7', '12', 'pumpA']);
  expect(charts[0]).toMatchObject({
    chart: { height: 133 },
    xAxis: { min: 2000, max: 5000 },
    yAxis: [{ title: 'Alarms' }],
    series: [
      {
        data: [
          [2000, 7],
          [4000, 7],
        ],
      },
    ],
  });
});

it('stacks readings, whatever is missing between them', () => {
  const charts = chartsIn(
    getStackLineSettings([reading('A', [2, 1]), undefined, reading('B', [9, 1])], {}, 'raw_data'),
  );
  expect(charts).toMatchObject([
    { chart: { height: 133 }, tooltip: { datapointUnit: 'g' } },
    { xAxis: { min: 2, max: 9 } },
  ]);
  const [alone] = chartsIn(getStackLineSettings([reading('A', [2, 1])], { chartHeight: 250 }, 'raw_data'));
  expect(alone?.chart.height).toBe(250);
});

it('labels times as fine as the stretch on screen', () => {
  const value = new Date(2024, 2, 7, 9, 5, 6, 250).getTime();
  const clock = new Date(value).toLocaleTimeString();
  const label = (span: number) => timeAxisFormatter({ value, axis: { min: 0, max: span } });
  expect([label(2 * 86_400_000), label(60_000), label(5000)]).toEqual(['7 Mar 24', clock, `${clock}-250`]);
  expect(usTimeAxisNavigatorFormatter({ value: value * 1000 })).toBe('7 Mar 24 | 09:05:07 ');
  expect([99, 100, 999, 1000, 10_000].map(length => getTickInterval(Array.from({ length })))).toEqual([
    2, 20, 20, 200, 6000,
  ]);
});
