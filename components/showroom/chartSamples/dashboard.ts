// One dashboard with a widget of every kind, in the records that the dashboards' parsers make.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { bubbleMap, batteryList, severityTable, waterfallOfEvents } from './fleet';
import { cartesian, optionFrame } from './optionFrame';
import { history, spectrum } from './signal';

const dayMs = 86_400_000;
const hourMs = 3_600_000;

/**
 * Times from the oldest to the newest, a day apart, with nowMs itself as the last. A count of 3
 * gives nowMs minus two days, nowMs minus one day and nowMs, since the first index is moved back
 * by count - 1 days.
 */
const lastDays = (count: number, nowMs: number) =>
  Array.from({ length: count }, (_unused, index) => nowMs - (count - 1 - index) * dayMs);

/**
 * The 14 values belong to the 14 days by position, so the last one, 1, is that of nowMs. Whoever
 * changes the count of days must change the values as well, in both lists of categories.
 */
const alarmsByDay = (nowMs: number) =>
  cartesian('column', 'Alarms per day', {
    xAxis: {
      hasTimeAxis: true,
      type: 'datetime',
      xAxisCategories: lastDays(14, nowMs),
      categories: lastDays(14, nowMs),
      gridLineWidth: 0,
      labels: { autoRotation: [0] },
    },
    yAxis: [{ title: { text: 'Alarms' }, min: 0, max: null, gridLineWidth: 1, visible: true }],
    series: [
      { id: 'alarms', name: 'Alarms', type: 'column', data: [3, 5, 2, 8, 12, 7, 4, 4, 9, 3, 2, 6, 5, 1], yAxis: 0 },
    ],
  });

/**
 * Sites and values are matched by position too: the third value, 7.4, is the crusher's.
 */
const energyBySite = () =>
  cartesian('bar', 'Vibration energy by site', {
    xAxis: { hasTimeAxis: false, categories: ['Rolling mill', 'Pump house', 'Crusher', 'Cooling tower', 'Conveyor 3'] },
    yAxis: [{ title: { text: 'mm/s' }, min: 0, max: null }],
    series: [{ id: 'energy', name: 'Energy', type: 'bar', data: [4.2, 2.9, 7.4, 1.8, 3.3], yAxis: 0 }],
  });

/**
 * The days only give the number of points; the value comes from the index. It swings around 52 by
 * at most 9: index 0 gives 52, index 6 gives 52 + 9 = 61, and index 19 gives 52 - 9 = 43.
 */
const temperatures = (nowMs: number) =>
  cartesian('area', 'Average temperature', {
    xAxis: { hasTimeAxis: true, type: 'datetime', xAxisCategories: lastDays(30, nowMs) },
    yAxis: [{ title: { text: 'Celsius' }, min: 0, max: null }],
    series: [
      {
        name: 'Bearing',
        type: 'area',
        data: lastDays(30, nowMs).map((_day, index) => 52 + Math.round(9 * Math.sin(index / 4))),
        yAxis: 0,
      },
    ],
  });

/** Raw readings come with times in microseconds. */
const rawReadings = (nowMs: number) => {
  // Readings 10 minutes apart, so that 5,000 of them reach back almost 35 days from nowMs. The
  // times from history are in milliseconds and are multiplied by 1000 to get the microseconds of
  // raw readings. Each series passes its own seed.
  const raw = (seed: number, middle: number, swing: number) =>
    history(5000, seed, { endMs: nowMs, stepMs: 10 * 60_000, middle, swing }).map(([time, value]) => [
      time * 1000,
      value,
    ]);
  // Each series names its axis by position: energy uses axis 0 and temperature axis 1 on the
  // opposite side, so that values around 4 aren't pressed flat by values around 47.
  return cartesian('line', 'Pump 4: last 5,000 readings', {
    widgetType: 'raw_data',
    xAxis: { type: 'datetime', tickPixelInterval: 120, crosshair: { width: 3, color: '#bfcfe2' } },
    yAxis: [{ title: 'mm/s' }, { title: 'Celsius', opposite: true }],
    series: [
      {
        type: 'line',
        name: 'Pump 4 - Vibration energy',
        data: raw(3, 4.1, 1.4),
        yAxis: 0,
        custom: { datapoint: { unit: 'mm/s' } },
      },
      {
        type: 'line',
        name: 'Pump 4 - Case temperature',
        data: raw(8, 47, 8),
        yAxis: 1,
        custom: { datapoint: { unit: 'Celsius' } },
      },
    ],
  });
};

/**
 * Takes only the values of the spectrum and makes its own speeds, which start over after 20
 * points: index 19 gives 18 + 13.3 = 31.3 Hz and index 20 gives 18 again. The term index / 40
 * lifts later points a little, by 1 at index 40, so that the rounds don't lie on one another.
 */
const scatter = () =>
  cartesian('scatter_plot', 'Speed against energy', {
    xAxis: { type: 'linear', title: { text: 'Speed (Hz)' } },
    yAxis: { title: { text: 'mm/s' }, height: '75%' },
    series: [
      {
        type: 'scatter',
        name: 'Events',
        data: spectrum(80, 4).map(([, value], index) => [
          18 + (index % 20) * 0.7,
          Number((value * 3 + index / 40).toFixed(2)),
        ]),
      },
    ],
  });

/**
 * The default makes three long series, for a chart under real load. The seeds 1, 2 and 3 come from
 * the position of the name. A caller may ask for another number of points, as the broken widget
 * does with 0, because it replaces the series anyway.
 */
export const threeSpectra = (points = 16_384): ChartOptions =>
  cartesian('line', 'Three spectra', {
    xAxis: { type: 'linear', title: { text: 'Frequency (Hz)' }, crosshair: true },
    yAxis: { title: { text: 'mm/s' } },
    series: ['Axial', 'Horizontal', 'Vertical'].map((name, index) => ({
      type: 'line',
      name,
      data: spectrum(points, index + 1),
    })),
  });

/**
 * The slices add up to the title: 9 + 21 + 98 = 128 assets. options3d has an angle but isn't
 * enabled here; the 3D widget below does that with a chart object of its own.
 */
const health = () => ({
  ...optionFrame,
  chartTitle: 'Plant health',
  chart: { type: 'pie', options3d: { alpha: 45 } },
  title: { text: '128 assets' },
  plotOptions: {
    pie: {
      size: '90%',
      innerSize: '45%',
      showInLegend: true,
      dataLabels: { enabled: true, distance: 10, format: '{point.name}<br />{point.y}</br>' },
    },
  },
  series: [
    {
      type: 'pie',
      data: [
        { name: 'Critical', color: '#dc0012', y: 9 },
        { name: 'High', color: '#fd8c26', y: 21 },
        { name: 'No Alarms', color: '#109505', y: 98 },
      ],
    },
  ],
});

/**
 * The bands meet at 5 and 85 and cover the axis from 0 to 100 without a gap. The dial sweeps 300
 * degrees, so 72.4 stands at -150 + 0.724 * 300, which is about 67 degrees, in the middle band.
 */
const gauge = () => ({
  chartTitle: 'Availability',
  chart: { type: 'gauge', height: '73%' },
  pane: { startAngle: -150, endAngle: 150 },
  yAxis: {
    min: 0,
    max: 100,
    title: { text: '%' },
    plotBands: [
      { from: 0, to: 5, color: '#f1c40f' },
      { from: 5, to: 85, color: '#27ae60' },
      { from: 85, to: 100, color: '#ed4f55' },
    ],
  },
  series: [{ type: 'gauge', name: 'Availability', data: [72.4], tooltip: { valueSuffix: ' %' } }],
});

/**
 * The stops are shares of the axis and not values: on 0 to 10, the stop 0.75 means 7.5 bar. The
 * reading of 7.6 is a share of 0.76, just past the last stop, and so takes its colour.
 */
const solidGauge = (): ChartOptions => ({
  chartTitle: 'Oil pressure',
  chart: { type: 'solidgauge' },
  yAxis: {
    min: 0,
    max: 10,
    stops: [
      [0.5, '#DF5353'],
      [0.52, '#DDDF0D'],
      [0.7, '#DDDF0D'],
      [0.75, '#55BF3B'],
    ],
  },
  series: [
    {
      type: 'solidgauge',
      name: 'Oil pressure',
      data: [7.6],
      radius: 100,
      innerRadius: 70,
      dataLabels: {
        format:
          '<div style="text-align:center"><span style="font-size:25px"><b>{y:.1f}</b></span><br/><span style="font-size:12px;opacity:0.4">bar</span></div>',
      },
    },
  ],
});

/**
 * Three complete charts, one for each machine, and not one chart with three series. 400 hourly
 * readings have 399 gaps between them, so min lies 399 hours back, where the first reading is. All
 * three share min and max, so that the same hour stands at the same place in each.
 */
const stackedLines = (nowMs: number) => {
  const names = ['Mill 1', 'Mill 2', 'Mill 3'];
  return {
    chartTitle: 'Energy by machine',
    chart: { type: 'stack_line' },
    stack_line_settings_array: names.map((name, index) => ({
      chart: { height: 133, zoomType: 'x' },
      title: { text: name },
      legend: { enabled: false },
      xAxis: { type: 'linear', crosshair: true, min: nowMs - 399 * hourMs, max: nowMs },
      series: [
        {
          name,
          type: 'line',
          data: history(400, index + 20, { endMs: nowMs, stepMs: hourMs, middle: 3 + index, swing: 2 }),
        },
      ],
    })),
  };
};

/**
 * Has no series: its one number stands in seriesNamesMap.
 */
const totals = () => ({
  chartTitle: 'Assets under watch',
  chart: { type: 'number' },
  props: { color: '#21436c' },
  chartSettings: {},
  seriesNamesMap: [1284],
});

const battery = () => ({
  chartTitle: 'Gateway battery',
  chart: { type: 'battery', level: 0.64, size: { width: 400, height: 400 } },
});

/**
 * Makes all widgets anew for the given time, in the order in which fillBridge places them. Spreads
 * replace whole objects, so the 3D pie must repeat its type and angle in chart. The last two
 * widgets are for the failure paths: one has series data that isn't a list, the other brings only
 * a title and an error text.
 */
export const dashboardWidgets = (nowMs: number): ChartOptions[] => [
  totals(),
  alarmsByDay(nowMs),
  rawReadings(nowMs),
  health(),
  {
    ...health(),
    chartTitle: 'Plant health in 3D',
    title: { text: '' },
    chart: { type: 'pie', options3d: { enabled: true, alpha: 45 } },
  },
  energyBySite(),
  temperatures(nowMs),
  batteryList(),
  severityTable(),
  gauge(),
  solidGauge(),
  battery(),
  scatter(),
  stackedLines(nowMs),
  bubbleMap(),
  waterfallOfEvents(),
  // As a service that fails might answer.
  { ...threeSpectra(0), chartTitle: 'Broken', series: [{ type: 'line', data: 'not a list' as never }] },
  {
    chartTitle: 'Unsupported',
    error: 'This chart type is not yet supported on the mobile app. Please use the web app to view this chart.',
  },
];
