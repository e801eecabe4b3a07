/*
 * Checks the builders of the chart kinds that have no x axis of their own to share, and then the
 * way through `chartOptionsFor`. A small fake stands in for the analytics result, and most tests
 * call one builder with it directly. The last two tests go through `build`, because dropping
 * nulls, catching errors and treating empty results happen there and not in the builders.
 */
import type { AnalyticsResult } from './analyticsResult';
import { chartOptionsFor } from './chartOptionsFor';
import { getBatteryStatusSettings } from './fleet';
import { getGaugeSettings, getSolidGaugeSettings, parseSingleValueSeries } from './gauges';
import { getBatteryChartSettings, getNumberChartSettings } from './plain';
import { getPlantHealthChartSettings, getPlantHealthTrendSettings } from './plantHealth';
import { getAssetSeverityAgeTableSettings } from './severityAge';
import { getDonutChartSettings, getPieChartSettings } from './slices';
import type { ChartSettings } from './types';

/**
 * Each value becomes a point of one series, with x as "c0", "c1" and so on. Those names serve as
 * labels and as keys of the settings. Text is allowed as a value to provoke the error for
 * unsuitable data.
 */
const resultOf = (...values: (number | string)[]) =>
  ({
    // There is one series even without values; tests that need none replace this method.
    series: () => [{ key: 'n', title: 'Number', series: values.map((value, place) => ({ x: `c${place}`, value })) }],
    // The second name has no entry in the total row. That shows what a missing count becomes.
    seriesNames: () => [{ key: 'n' }, { key: 'Alarms.count' }],
    totalRow: () => ({ n: 7 }),
    loadResponses: [{ data: [1] }],
  }) as unknown as AnalyticsResult;

/**
 * The options are loosely typed, so the cast names just the part that is read: the slices of the
 * first series.
 */
const slicesOf = (options: object) =>
  (options as { series: { data: { name: string; dataLabels: object }[] }[] }).series[0]!.data;

it('labels slices by their share', () => {
  // The values add up to 100, so each is its own percentage: 5%, 15% and 80%.
  const result = resultOf(5, 15, 80);
  const labels = (options: object) => slicesOf(options).map(({ dataLabels }) => dataLabels);
  // The small slice has its label switched off, while the larger ones carry theirs inside, at a
  // negative distance.
  expect(labels(getPieChartSettings(result, { c1: { color: { hex: '#1' } } }))).toMatchObject([
    { enabled: false, distance: 5 },
    { enabled: true, distance: -30 },
    { enabled: true, distance: -30 },
  ]);
  // A donut has its labels outside throughout, nearer for the small slice.
  expect(labels(getDonutChartSettings(result, {}))).toMatchObject([
    { distance: 5 },
    { distance: 20 },
    { distance: 20 },
  ]);
  // Text cannot be a share of anything. The builder answers with an error of its own instead of
  // throwing.
  expect(getPieChartSettings(resultOf('Running'), {})).toEqual({
    error: ' Inappropriate data, please change measures / dimensions',
  });
});

it('looks for the settings of a donut where its age has them', () => {
  // The same settings are used twice; only the key next to them differs.
  const dataSettings = { c0: { label: 'P', color: { hex: '#1' } } };
  expect(slicesOf(getDonutChartSettings(resultOf(1), { dataSettings }))[0]).toMatchObject({ name: 'P', color: '#1' });
  // With another key beside `dataSettings`, the nested settings are not consulted: the slice keeps
  // its category as its name and has no colour.
  const older = slicesOf(getDonutChartSettings(resultOf(1), { dataSettings, other: {} }))[0];
  expect(older).toMatchObject({ name: 'c0', color: undefined });
});

it('scales gauges by percent unless something else is set', () => {
  // The empty object has to act like no settings at all. The result also shows the merge by place:
  // the name from the data, type and suffix from the frame.
  expect(getGaugeSettings(resultOf(4), {})).toMatchObject({
    yAxis: { min: 0, max: 100 },
    series: [{ type: 'gauge', name: 'Number', data: [4], tooltip: { valueSuffix: ' %' } }],
  });
  // A unit alone already counts as settings, so the limits 0 and 100 are gone.
  const { yAxis } = getGaugeSettings(resultOf(4), { unit: 'rpm' });
  expect(yAxis).toMatchObject({ min: undefined, max: undefined, title: { text: 'rpm' } });
  // Decimals and unit end up inside the HTML of a label deep in the options, so the whole is
  // searched as text.
  const solid = JSON.stringify(getSolidGaugeSettings(resultOf(4), { unit: 'bar', decimalPointResolution: 1 }));
  expect(solid).toContain('{y:.1f}');
  expect(solid).toContain('>bar<');
});

// Each row has the number of values and then, from the first ring inwards, the outer and inner
// radius.
it.each([
  [1, [[100, 70]]],
  [
    2,
    [
      [100, 90],
      [90, 80],
    ],
  ],
  [
    3,
    [
      [110, 100],
      [100, 90],
      [90, 80],
    ],
  ],
])('%i values have rings of their own', (count, rings) => {
  // The same series is repeated, since only place and count matter for the radii.
  const series = () => Array.from({ length: count }, () => resultOf(1).series()[0]!);
  const found = parseSingleValueSeries({ ...resultOf(), series });
  expect(found.map(({ radius, innerRadius }) => [radius, innerRadius])).toEqual(rings);
});

// Levels are shares: 1.3 is cut to 1 and -0.2 raised to 0.
it('keeps battery levels inside the picture and counts what is missing as 0', () => {
  const levels = [1.3, -0.2, 0].map(
    value => (getBatteryChartSettings(resultOf(value), {}).chart as { level: number }).level,
  );
  expect(levels).toEqual([1, 0, 0]);
  // The total row has 7 for the first name and nothing for "Alarms.count", which becomes 0 because
  // its name ends in "count".
  expect(getNumberChartSettings(resultOf(), {}).seriesNamesMap).toEqual([7, 0]);
});

// A threshold of 0 stands for no choice and gives 365 days.
it.each([
  [1, '1 day'],
  [30, '30 days'],
  [0, '365 days'],
])('an empty battery list looks %i days ahead', (days_left_min_threshold, text) =>
  expect(getBatteryStatusSettings([], { days_left_min_threshold }, true).noDeviceMessage).toBe(
    `No devices needs battery replacement in next ${text}`,
  ),
);

it('shows healthy and ill machines, but no moderate alarms', () => {
  // The five warnings must not appear in any slice. Levels missing from the answer are drawn as 0
  // rather than left out.
  const pie = getPlantHealthChartSettings({ ALERT_FATAL: 2, ALERT_WARNING: 5 }, { innerSize: 60 });
  expect(slicesOf(pie)).toMatchObject([
    { name: 'Critical', y: 2 },
    { name: 'High', y: 0 },
    { name: 'No Alarms', y: 0 },
  ]);
  expect(pie).toMatchObject({ plotOptions: { pie: { innerSize: '60%' } } });
  // `marker` is an ordinary setting among the levels and must not become a series.
  const levels = { healthy: { label: 'Well' }, high: {}, critical: {}, marker: true };
  const rows = ['ALERT_NONE', 'ALERT_ERROR', 'ALERT_WARNING'].map(alert_level => ({
    day: '1970-01-02',
    alert_level,
    count: 3,
  }));
  // The warning row is dropped, and the last series stays empty because no row has its level. The
  // expected time is local midnight; reading the day as UTC would move it wherever the zone
  // differs.
  expect(getPlantHealthTrendSettings(rows, { ...levels, grid: { width: 0 }, yAxis: { label: 'Count' } })).toMatchObject(
    {
      xAxis: { gridLineWidth: 0 },
      yAxis: { title: { text: 'Count' } },
      series: [
        { name: 'Well', data: [{ x: new Date(1970, 0, 2).getTime(), y: 3 }] },
        { data: [{ y: 3 }] },
        { data: [] },
      ],
    },
  );
});

it('lists machines by name and hides what only the app needs', () => {
  // The name may be missing, and the table has to cope with that.
  const row = (powertrain_name?: string) => ({
    severity: 's',
    powertrain_id: 1,
    suborg_uuid: 'u',
    site: 'x',
    powertrain_name,
  });
  const table = getAssetSeverityAgeTableSettings([row('pump b'), row('Pump A'), row()], {});
  // The name moves to the front of the visible data, and the key of the organisation gets a dot
  // before it.
  expect((table.tableColumns as { key: string }[]).map(({ key }) => key)).toEqual([
    '.suborg_uuid',
    'powertrain_name',
    'severity',
    'powertrain_id',
    'site',
  ]);
  // A machine without a name comes first, and its row is kept.
  expect((table.tablePivot as { powertrain_name?: string }[]).map(({ powertrain_name: name }) => name)).toEqual([
    undefined,
    'Pump A',
    'pump b',
  ]);
  // The id remains a column, so its value stays in the rows although it is not shown.
  expect(table.hiddenColumnIds).toEqual(['powertrain_id']);
});

/**
 * Goes the whole way a widget takes, with the title that each answer has to carry.
 */
const build = (chartType: string, resultSet: unknown, widgetType = 'analytics', chartSettings?: ChartSettings) =>
  chartOptionsFor({ chartType, resultSet, widgetType, chartSettings, chartTitle: 'Pumps', canUpdateDevice: false });

it('takes what an editor has cleared for never set', () => {
  // The cast is needed because the settings type has no nulls. `options3d: null` is the sharpest
  // case: a default parameter does not replace null, so taking it apart would throw.
  const cleared = { title: null, grid: null, options3d: null, c0: { color: null } } as unknown as ChartSettings;
  expect(build('bar', resultOf(1), 'analytics', cleared)).toMatchObject({ xAxis: { gridLineWidth: 1 } });
  expect(build('pie', resultOf(1), 'analytics', cleared)).toMatchObject({ title: { text: '' } });
});

it('keeps failures inside the widget and draws answers without rows', () => {
  // An unknown type gets its text without any builder being run.
  expect(build('none', resultOf(1))).toEqual({ error: 'Chart unavailable at the moment', chartTitle: 'Pumps' });
  // The list is not empty, so the pie builder runs and fails on the missing `series` method.
  expect(build('pie', [{ device: {} }])).toEqual({ error: 'Error in parsing chart data', chartTitle: 'Pumps' });
  expect(build('bar', [])).toBeUndefined();
  // No series, but still an object with methods, so it counts as a result and a chart is drawn.
  expect(build('area', { ...resultOf(), series: () => [] })).toMatchObject({ series: [], chartTitle: 'Pumps' });
  // Without a total row an ordinary measure is null, while a count is 0.
  expect(build('number', { ...resultOf(), totalRow: () => undefined })).toMatchObject({ seriesNamesMap: [null, 0] });
  // The same empty list that gave nothing for bars gives options here.
  expect(build('battery_status', [], 'battery_status')).toMatchObject({ data: [], chartTitle: 'Pumps' });
});
