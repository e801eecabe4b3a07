import { legendFor } from '../charts/legend';
import type { Options } from '../charts/plan';
import { axisNumber } from './axisNumber';
import { colourAt } from './colourStops';
import { hasData } from './hasData';
import { makeChart } from './makeChart';
import { readReadings } from './readings';
import { fillTemplate } from './template';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

const room = { width: 390, height: 300 };
type Made = { itemStyle: unknown; label: { show: boolean; formatter: () => string } };
const planOf = (record: ChartOptions) => makeChart(record)(room);
const axisOf = (value: unknown, place = 0) => (Array.isArray(value) ? value[place] : value) as Options;

test.each([
  ['line', { type: 'line' }, 'line'],
  ['Cartesian', { type: 'line' }, 'line'],
  ['area', { type: 'area' }, 'line'],
  ['column', { type: 'column' }, 'bar'],
  ['line', { type: 'column' }, 'bar'],
  ['scatter_plot', { type: 'scatter' }, 'scatter'],
  ['gauge', { type: 'gauge' }, 'gauge'],
  ['solidgauge', { type: 'solidgauge' }, 'gauge'],
])('a "%s" record with a series of %j is drawn as %s', (type, series, drawn) => {
  const { option } = planOf({ chart: { type }, series: [{ ...series, data: [1, 2, 3] }] });
  expect(option.series[0]).toMatchObject({ type: drawn });
  expect(Boolean(option.series[0]?.areaStyle)).toBe(type === 'area');
});

test.each([
  [true, true],
  [{ enabled: true }, true],
  [false, false],
  [undefined, false],
])('points of a line are marked when the switch is %j: %s', (enabled, isMarked) => {
  const { option } = planOf({ plotOptions: { series: { marker: { enabled } } }, series: [{ data: [1, 2] }] });
  expect(option.series[0]?.showSymbol).toBe(isMarked);
});

test('a reading between two gaps is marked: no line would show it', () => {
  const isMarked = (data: unknown[]) => planOf({ series: [{ data }] }).option.series[0]?.showSymbol;
  expect([[4], [null, 4, null, 5, 6], [4, 5, null, 6, 7]].map(isMarked)).toEqual([true, true, false]);
});

test.each([
  ['a line', 'line', [0, 0], true],
  ['a line without points', 'line', [], false],
  ['a pie', 'pie', [{ y: 0 }, { y: 3 }], true],
  ['a pie of nothing', 'pie', [{ y: 0 }, { y: 0 }], false],
])('%s has something to draw or not', (_what, type, data, expected) =>
  expect(hasData({ chart: { type }, series: [{ data }] })).toBe(expected),
);

test('bars lie on their side, the first category on top', () => {
  const { option } = planOf({
    chart: { type: 'bar' },
    xAxis: { categories: ['Mill', 'Pump'] },
    series: [{ type: 'bar', data: [4, 2] }],
  });
  expect(option.yAxis).toMatchObject({ type: 'category', data: ['Mill', 'Pump'], inverse: true });
  expect(option.series[0]?.data).toEqual([
    [4, 0],
    [2, 1],
  ]);
});

test.each([
  ['side by side', 'column', 6, 'Compressor\nStation'],
  ['below each other', 'bar', 4, 'Compressor\nStation'],
  ['close below each other', 'bar', 20, 'Compressor Station'],
])('names %s break between their words or not at all', (_what, type, count, shown) => {
  const categories = Array.from({ length: count }, () => 'Compressor Station');
  const { option } = planOf({
    chart: { type },
    xAxis: { categories },
    series: [{ type, data: categories.map(() => 1) }],
  });
  const { axisLabel } = axisOf(type === 'bar' ? option.yAxis : option.xAxis);
  expect((axisLabel as { formatter: (name: string) => string }).formatter(categories[0]!)).toBe(shown);
});

test('raw readings come in microseconds and shared axes in milliseconds: both show the same time', () => {
  const raw = planOf({
    widgetType: 'raw_data',
    xAxis: { type: 'datetime' },
    series: [
      {
        data: [
          [1.7e15, '1.5'],
          [1.7e15 + 6e7, 2],
        ],
      },
    ],
  });
  const stacked = planOf({
    chart: { type: 'stack_line' },
    xAxis: { type: 'linear', min: 1.7e12, max: 1.7e12 + 60_000 },
    series: [{ data: [[1.7e12, 1]] }],
  });
  expect(raw.lines?.[0]).toEqual([
    [1.7e12, 1.5],
    [1.7e12 + 60_000, 2],
  ]);
  expect(raw.reach).toEqual(stacked.reach);
  expect(stacked.option.xAxis).toMatchObject({ type: 'time' });
});

test('values over time categories take their places from these', () => {
  const places = [1.7e12, 1.7e12 + 1000];
  const { lines } = planOf({
    xAxis: { hasTimeAxis: true, xAxisCategories: places },
    series: [{ type: 'line', data: [5, null] }],
  });
  expect(lines?.[0]).toEqual([
    [places[0], 5],
    [places[1], null],
  ]);
});

test('each series keeps its axis: title, side and bounds', () => {
  const { option } = planOf({
    yAxis: [{ title: 'mm/s' }, { title: { text: 'Celsius' }, opposite: true, min: 10, max: 90, tickInterval: 20 }],
    series: [{ data: [1] }, { data: [20], yAxis: 1 }],
  });
  expect(option.yAxis).toMatchObject([
    { name: 'mm/s', position: 'left' },
    { name: 'Celsius', position: 'right', min: 10, max: 90, interval: 20 },
  ]);
  expect(option.series.map(({ yAxisIndex }) => yAxisIndex)).toEqual([0, 1]);
});

const ofUnits = (chartType: string, units: string[]) => ({
  chart: { type: chartType },
  xAxis: { categories: ['Mill', 'Pump'] },
  yAxis: units.map(title => ({ title })),
  series: units.map((_unit, yAxis) => ({ type: chartType, data: [1, 2], yAxis })),
});

test.each([
  ['three units of an analysis', 'line', ['in/s', '°C', 'percent'], 390, ['in/s', '°C', '%'], undefined],
  ['more than a phone has room for', 'line', ['g', '°C', '%', 'dB', 'mAh'], 390, ['g', '°C', '%'], 'dB, mAh'],
  ['the same on a tablet', 'line', ['g', '°C', '%', 'dB', 'mAh'], 900, ['g', '°C', '%', 'dB', 'mAh'], undefined],
  ['bars on their side', 'bar', ['Alarms', 'Days', 'Battery'], 390, ['Alarms', 'Days'], 'Battery'],
])('every scale is written out or named: %s', (_what, type, units, width, written, leftOut) => {
  const { option } = makeChart(ofUnits(type, units))({ width, height: 290 });
  const axes = (type === 'bar' ? option.xAxis : option.yAxis) as (Options & { axisLabel: Options })[];
  const shown = axes.filter(({ show }) => show !== false);
  const hasNumbers = ({ axisLabel }: (typeof axes)[number]) => axisLabel.show !== false;
  expect(shown.filter(hasNumbers).map(({ name }) => name)).toEqual(written);
  expect(shown.find(axis => !hasNumbers(axis))?.name).toBe(leftOut && `Not to scale: ${leftOut}`);
  const places = shown.filter(hasNumbers).map(({ position, offset }) => `${String(position)} ${String(offset)}`);
  expect(new Set(places).size).toBe(written.length);
});

test('a scale with long numbers keeps the next one clear of them', () => {
  const offsetBeside = (value: number) => {
    const record = ofUnits('line', ['°C', 'g', '%']);
    const series = record.series.map((entry, place) =>
      place === 1 ? { ...entry, data: [value, value * 1.1] } : entry,
    );
    const yAxis = record.yAxis.map((axis, place) => ({ ...axis, opposite: place > 0 }));
    return axisOf(planOf({ ...record, yAxis, series }).option.yAxis, 2).offset;
  };
  expect(offsetBeside(0.00031)).toBeGreaterThan(offsetBeside(31) as number);
});

test.each([
  ['a narrow scale', [1013, 1013.1, 1013.2], ['1013', '1013.1', '1013.2']],
  ['millions', [1e6, 1.25e6, 1_250_100], ['1M', '1.25M', '1.2501M']],
  ['the uneven end of a scale', [45.123456789012], ['45.12']],
  ['small readings', [0.0003, 0.00031], ['0.0003', '0.00031']],
])('each step of %s is told from the next', (_what, steps, texts) => expect(steps.map(axisNumber)).toEqual(texts));

test.each([
  ['beside each other where each fits its half', ['Alarms', 'Days'], 1],
  ['one above the other where one is longer', ['Health score of all machines', 'Average age of alarms'], 2],
  ['the long one above the short one', ['Health score of all machines', '%'], 2],
])('names of two scales stand %s', (_what, titles, lines) => {
  const { yAxis } = makeChart(ofUnits('line', titles))({ width: 344, height: 290 }).option;
  expect(new Set((yAxis as Options[]).map(({ nameGap }) => nameGap)).size).toBe(lines);
});

test('a legend breaks into lines before it breaks its names', () => {
  const names = ['Rolling Mill Drive End - Energy', 'Finishing Stand Drive End - Energy'];
  const heightOn = (width: number) => legendFor(names, { width, height: 290 }).height;
  expect(heightOn(390)).toBeGreaterThan(heightOn(900));
  const { formatter } = legendFor([names[0]!, 'Fan'], { width: 190, height: 290 }).option;
  expect((formatter as (name: string) => string)(names[0]!)).toMatch(/^Rolling.*\u2026.*Energy$/);
});

test.each([
  [4, 'plain', undefined],
  [9, 'scroll', 'vertical'],
])('%d long names stand below each other, whole, in pages where they are too many', (count, type, orient) => {
  const names = Array.from({ length: count }, (_, place) => `Finishing Stand Drive End ${place} - Energy`);
  const { option, height } = legendFor(names, { width: 390, height: 290 });
  expect(option).toMatchObject({ type, ...(orient && { orient }) });
  expect(height).toBeLessThan(90);
});

test.each([
  ['readings below zero stay visible under a lower end of zero', { min: 0 }, [-4, 3], { min: undefined }],
  ['a lower end of zero holds for the others', { min: 0 }, [4, 3], { min: 0 }],
  [
    'steps that would draw hundreds of lines are left to the chart',
    { min: 0, max: 1000, tickInterval: 1 },
    [4],
    { interval: undefined },
  ],
])('%s', (_what, yAxis, data, expected) => {
  const axis = axisOf(planOf({ yAxis, series: [{ data }] }).option.yAxis);
  for (const [name, value] of Object.entries(expected)) expect(axis[name]).toBe(value);
});

test('a pie seen from the side stays above the names below it, however many lines these take', () => {
  const names = Array.from({ length: 7 }, (_, place) => `Finishing Stand Drive End ${place}`);
  const { option } = planOf({
    chart: { type: 'pie', options3d: { enabled: true } },
    plotOptions: { pie: { showInLegend: true } },
    series: [{ data: names.map(name => ({ name, y: 1 })) }],
  });
  type Drawn = { shape?: { points: [number, number][] }; style: { y?: number } };
  const drawn = option.series.flatMap(({ renderItem }) => (renderItem as () => { children: Drawn[] })().children);
  const lowest = Math.max(...drawn.flatMap(({ shape, style }) => shape?.points.map(([, y]) => y) ?? style.y ?? 0));
  expect(lowest).toBeLessThan(room.height - legendFor(names, room).height);
});

test('a pie keeps colours, hole, labels and leaves small slices unnamed', () => {
  const { option } = planOf({
    chart: { type: 'pie' },
    plotOptions: {
      pie: {
        innerSize: '40%',
        dataLabels: { enabled: true, format: '<br>{point.name}</br>:<br>{point.percentage:.1f} %</br>' },
      },
    },
    series: [
      {
        data: [
          { name: 'Pumps', y: 3, color: '#123456' },
          { name: 'Fans', y: 1, dataLabels: { enabled: false } },
        ],
      },
    ],
  });
  const [pumps, fans] = (option.series[0] as { data: Made[] }).data;
  expect(pumps).toMatchObject({ itemStyle: { color: '#123456' }, label: { show: true } });
  expect(pumps?.label.formatter()).toBe('Pumps: 75.0\u00a0%');
  expect(fans?.label.show).toBe(false);
});

test.each([
  ['one ring', 1, '{number|7.5}\n{unit|bar}'],
  ['two rings, by their names', 2, '{unit|Ring 1} {value|7.5 bar}\n{unit|Ring 2} {value|8.5 bar}'],
])('a solid gauge says the value of %s', (_what, count, text) => {
  const format = '<b>{y:.1f}</b><br/>bar';
  const series = Array.from({ length: count }, (_unused, index) => ({
    name: `Ring ${index + 1}`,
    data: [7.5 + index],
    ...(index === 0 && { dataLabels: { format } }),
  }));
  const { option } = planOf({ chart: { type: 'solidgauge' }, series });
  expect((option.series[0] as { detail: { formatter: () => string } }).detail.formatter()).toBe(text);
});

test('bands of a gauge become shares of its range', () => {
  const bands = [
    { from: 0, to: 5, color: 'a' },
    { from: 5, to: 85, color: 'b' },
    { from: 85, to: 100, color: 'c' },
  ];
  const colours = (min: number, max: number) => {
    const { option } = planOf({
      chart: { type: 'gauge' },
      yAxis: { min, max, plotBands: bands },
      series: [{ data: [7] }],
    });
    return (option.series[0] as { axisLine: { lineStyle: { color: unknown } } }).axisLine.lineStyle.color;
  };
  expect(colours(0, 100)).toEqual([
    [0.05, 'a'],
    [0.85, 'b'],
    [1, 'c'],
  ]);
  expect(colours(0, 10)).toEqual([
    [0.5, 'a'],
    [1, 'b'],
  ]);
});

test.each([
  ['<div style="x"><span><b>{y:.1f}</b></span><br/><span>bar</span></div>', { y: 7.64 }, '7.6\nbar'],
  ['{y:.undefinedf}<br/>%', { y: 7.6412 }, '7.64\n%'],
  ['{y:.f}<br/>g', { y: 0.0042137 }, '0.004214\ng'],
  ['{point.name}: {point.y}</br>', { 'point.name': '<b>x', 'point.y': 3 }, '<b>x: 3'],
])('the label pattern %s is filled', (pattern, values, text) => expect(fillTemplate(pattern, values)).toBe(text));

test.each([
  [0, 'rgb(255,0,0)', '#ff0000'],
  [0.5, '', 'rgb(128,128,0)'],
  [2, '', '#00ff00'],
])('at %d of the way between two colours stands the right mix', (share, _mix, colour) => {
  expect(
    colourAt(
      [
        [0, '#ff0000'],
        [1, '#00ff00'],
      ],
      share,
    ),
  ).toBe(colour);
});

test.each([
  ['a pair', [1.7e15, 4], [{ timeMs: 1.7e12, value: 4 }]],
  [
    'pairs, the newest first',
    [
      [1.7e15 + 1000, 5],
      [1.7e15, 4],
    ],
    [
      { timeMs: 1.7e12, value: 4 },
      { timeMs: 1.7e12 + 1, value: 5 },
    ],
  ],
  ['a spectrum by its peak', [[9, 1.7e15, { peak_amplitude: 0.4 }]], [{ timeMs: 1.7e12, value: 0.4 }]],
  ['a record', { ts: 1.7e15, value: 'ON' }, [{ timeMs: 1.7e12, value: 'ON' }]],
  [
    'a record of a peak',
    { ts: 1.7e15, peak_amplitude: 0.4, frequency_at_peak_amp: 50 },
    [{ timeMs: 1.7e12, value: 0.4, peakHz: 50 }],
  ],
  ['nothing', undefined, []],
])('readings come as %s', (_what, data, expected) => expect(readReadings(data)).toEqual(expected));
