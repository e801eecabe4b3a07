// One value, or a few, against a scale.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { AnalyticsResult } from './analyticsResult';
import { quiet } from './frame';
import { deepMerge } from './merge';
import type { ChartSettings } from './types';

/**
 * No settings and an empty object mean the same. The second is the usual case for a new widget, as
 * `buildSafely` puts `{}` where there are none.
 */
const hasNone = (settings: ChartSettings | undefined) => !settings || Object.keys(settings).length === 0;

/** A gauge without settings runs from 0 to 100. As soon as there are any settings, they alone decide. */
const scaleOf = (settings: ChartSettings | undefined): ChartSettings =>
  hasNone(settings) ? { min: 0, max: 100 } : settings!;

/**
 * The name is a placeholder: the merge with the parsed series puts the title of the series over
 * it. Type and suffix stay.
 */
const availability = (type: string) => ({ type, name: 'Availability', tooltip: { valueSuffix: ' %' } });

/**
 * The gradient runs straight down, `from` at the top and `to` at the bottom, as only y changes.
 */
const rim = (from: string, to: string) => ({
  linearGradient: { x1: 0, y1: 0, x2: 0, y2: 1 },
  stops: [
    [0, from],
    [1, to],
  ],
});

/**
 * The first two discs have opposite gradients and differ by 2% in radius, which makes the rim look
 * raised. The last is a thin grey ring from 103% to 105%.
 */
const dialBackground = [
  { backgroundColor: rim('#FFF', '#333'), borderWidth: 0, outerRadius: '109%' },
  { backgroundColor: rim('#333', '#FFF'), borderWidth: 1, outerRadius: '107%' },
  {},
  { backgroundColor: '#DDD', borderWidth: 0, outerRadius: '105%', innerRadius: '103%' },
];

/**
 * Spread into the axis after `min` and `max`, so it must not contain either of them.
 */
const dialTicks = {
  minorTickInterval: 'auto',
  minorTickWidth: 1,
  minorTickLength: 5,
  minorTickPosition: 'inside',
  minorTickColor: '#666',
  tickPixelInterval: 30,
  tickWidth: 2,
  tickPosition: 'inside',
  tickLength: 10,
  tickColor: '#666',
  labels: { step: 2, rotation: 0 },
};

/**
 * The limits are values on the axis, not shares of it, and together they cover the default scale
 * from 0 to 100.
 */
const dialBands = [
  { from: 0, to: 5, color: '#f1c40f' },
  { from: 5, to: 85, color: '#27ae60' },
  { from: 85, to: 100, color: '#ed4f55' },
];

/**
 * The dial opens at the bottom: 300 of 360 degrees are used. `{ unit: 'rpm' }` alone leaves `min`
 * and `max` undefined, and the charting component then finds the range itself.
 */
export const parseGaugeSettings = (settings?: ChartSettings): ChartOptions => {
  const { min, max, unit } = scaleOf(settings);
  return {
    ...quiet,
    chart: { type: 'gauge', plotBorderWidth: 0, plotShadow: false, height: '73%' },
    pane: { startAngle: -150, endAngle: 150, background: dialBackground },
    yAxis: { min, max, ...dialTicks, title: { text: unit }, plotBands: dialBands },
    series: [availability('gauge')],
  };
};

/**
 * A needle shows one value, so the first point of each series is taken. A series without points
 * throws here, and `buildSafely` turns that into an error text.
 */
export const parseGaugeSeries = (result: AnalyticsResult) =>
  result.series().map(({ key, title, series }) => ({ id: key, name: title, data: [series[0]!.value] }));

/** Fails for a result without series, because a gauge then has no value to show. */
const someOf = <T>(series: readonly T[]): readonly T[] => {
  if (series.length === 0) throw new Error('No series for a gauge');
  return series;
};

/**
 * Series are merged by place: the first parsed one takes type and tooltip from the frame's single
 * entry and brings its own id, name and data.
 */
export const getGaugeSettings = (result: AnalyticsResult, settings?: ChartSettings): ChartOptions =>
  deepMerge(parseGaugeSettings(settings), { series: someOf(parseGaugeSeries(result)) });

/** Without a number of decimals the page shows as many as the value needs. */
const valueLabel = ({ unit, decimalPointResolution: decimals }: ChartSettings) =>
  [
    '<div style="text-align:center">',
    `<span style="font-size:25px"><b>{y:.${decimals ?? ''}f}</b></span><br/>`,
    `<span style="font-size:12px;opacity:0.4">${unit || '%'}</span>`,
    '</div>',
  ].join('');

/**
 * The grey track has the radii of a single value, 70 to 100, so a full value covers it exactly.
 */
const arc = { backgroundColor: '#CCCCCC99', innerRadius: '70%', outerRadius: '100%', borderWidth: 0, shape: 'arc' };

/**
 * A half circle. The colour stops are shares of the scale, blended in between: from 0 to 100, a
 * value of 60 is yellow and 80 is green.
 */
export const parseSolidGaugeSettings = (settings?: ChartSettings): ChartOptions => {
  const scale = scaleOf(settings);
  return {
    ...quiet,
    chart: { type: 'solidgauge' },
    exporting: { enabled: false },
    tooltip: { enabled: false },
    pane: { center: ['50%', '50%'], size: '100%', startAngle: -90, endAngle: 90, background: [arc] },
    yAxis: {
      stops: [
        [0.5, '#DF5353'],
        [0.52, '#DDDF0D'],
        [0.7, '#DDDF0D'],
        [0.75, '#55BF3B'],
      ],
      lineWidth: 0,
      tickWidth: 2,
      minorTickInterval: null,
      tickAmount: 5,
      title: { y: -70 },
      labels: { distance: -56 },
      min: scale.min,
      max: scale.max,
    },
    plotOptions: { solidgauge: { dataLabels: { y: 5, borderWidth: 0, useHTML: true } } },
    series: [{ ...availability('solidgauge'), dataLabels: { format: valueLabel(scale) } }],
  };
};

/**
 * In percent, like the radii below.
 */
const ringWidth = 10;

/** One value fills the whole arc, several have a ring each. */
const ringOf = (index: number, count: number) => {
  if (count === 1) return { radius: 100, innerRadius: 70 };
  // An odd count starts one ring further out. Two values have outer radii 100 and 90, three have
  // 110, 100 and 90.
  const radius = 100 - (index - (count % 2)) * ringWidth;
  // The inner edge is the outer edge of the next ring, so rings touch without overlapping.
  return { radius, innerRadius: radius - ringWidth };
};

/**
 * Each series names its own type, since the frame has an entry for the first one alone. Unlike the
 * dial, all points are kept.
 */
export const parseSingleValueSeries = (result: AnalyticsResult) =>
  result.series().map(({ key, title, series }, index, { length }) => ({
    id: key,
    name: title,
    type: 'solidgauge',
    data: series.map(({ value }) => value),
    ...ringOf(index, length),
  }));

export const getSolidGaugeSettings = (result: AnalyticsResult, settings?: ChartSettings): ChartOptions =>
  deepMerge(parseSolidGaugeSettings(settings), { series: someOf(parseSingleValueSeries(result)) });
