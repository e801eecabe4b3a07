// Turns an option record of the kinds line, area, column, bar and scatter into what the charting library takes.
import { chartLook, legendLook } from '../charts/look';
import type { ChartPlan, Options, Reach, Room } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { tooltipLook } from '../charts/tip';
import { fullTime, timeLabel, toMs } from '../format/time';
import { axisTip } from './axisTip';
import { readPoints, reachOf } from './points';
import { colourOf, drawnAs, seriesLook } from './seriesLook';
import { axesOf, type AxisRecord, type ChartRecord } from './types';
import { categoryAxis, timeAxis, timeLabels, valueAxis } from './xAxis';
import { type AxisUse, yAxisOptions } from './yAxes';
import { zoomOptions } from './zoom';

/** Charts that stand on top of each other share one stretch of time. */
const ownReach = ({ min, max }: AxisRecord, isTime: boolean): Reach | undefined => {
  // The loose comparison catches null and undefined alike. Bounds that are equal or reversed count
  // as none, so the caller falls back to the reach of the data.
  if (min == null || max == null || max <= min) return undefined;
  return isTime ? [toMs(min), toMs(max)] : [min, max];
};

/**
 * What readRecord settles for the rest of the plan. Where names is set, the axis is one of
 * categories: isTime is then false and reach undefined, even if the places began as times.
 */
interface Reading {
  isTime: boolean;
  names: string[] | null;
  lines: Point[][];
  reach: Reach | undefined;
}

/**
 * Any one of the three signs is enough.
 */
const isTimeAxis = ({ xAxis, chart }: ChartRecord) => xAxis?.hasTimeAxis === true || xAxis?.type === 'datetime' || chart?.type === 'stack_line';

// Bars stand side by side, so their places are names even where they mean times.
const readRecord = (record: ChartRecord): Reading => {
  const { xAxis = {}, series = [], chart } = record;
  const isTime = isTimeAxis(record);
  const categories = xAxis.xAxisCategories ?? xAxis.categories;
  const hasBars = series.some(entry => drawnAs(entry, chart?.type) === 'bar');
  // Categories are dropped as names in two cases: there are none, or they are times and no series
  // is drawn as bars. In the second case they become real places on a time axis.
  if (!categories || (isTime && !hasBars)) {
    const places = isTime && categories ? categories.map(place => toMs(Number(place))) : null;
    const lines = series.map(({ data }) => readPoints(data, places, isTime));
    // Lines fill their axis from edge to edge; single points need some air around them.
    const hasLines = series.some(entry => drawnAs(entry, chart?.type) === 'line');
    return { isTime, names: null, lines, reach: ownReach(xAxis, isTime) ?? (isTime || hasLines ? reachOf(lines) : undefined) };
  }
  // Times reach this point just for charts with bars; they are needed to word the names.
  const times = isTime ? categories.map(place => toMs(Number(place))) : [];
  // The stretch from first to last decides how detailed the names are. Three daily places span two
  // days and get dates; 24 hourly ones span 23 hours and get clock times. An empty list gives 0.
  const span = (times.at(-1) ?? 0) - (times[0] ?? 0);
  const names = isTime ? times.map(time => timeLabel(time, span)) : categories.map(String);
  // With no places given, a value alone takes its index as x: [5, 7] becomes [[0, 5], [1, 7]],
  // which matches the positions in names.
  return { isTime: false, names, lines: series.map(({ data }) => readPoints(data, null, false)), reach: undefined };
};

const xAxisOf = (record: ChartRecord, { isTime, names, reach }: Reading): Options => {
  const own = record.xAxis ?? {};
  if (names) return categoryAxis(own, names);
  return isTime ? timeAxis(own, reach) : valueAxis(own, reach);
};

/**
 * Groups the series by the y axis they belong to, in the order of the axes, so that a place in
 * this list is also a place among the y axes.
 */
const usesOf = (record: ChartRecord, lines: readonly Point[][]): AxisUse[] => {
  const { series = [], chart } = record;
  const axes = axesOf(record.yAxis);
  // A record without y axes still gets one empty axis, which takes the series that name none.
  return (axes.length > 0 ? axes : [{}]).map((axis, place) => {
    // The index is noted before filtering, because colours and lines go by the place among all
    // series, not by the place within one axis.
    const own = series.map((entry, index) => ({ entry, index })).filter(({ entry }) => (entry.yAxis ?? 0) === place);
    return {
      record: axis,
      colours: own.map(({ entry, index }) => colourOf(entry, index)),
      lines: own.map(({ index }) => lines[index] ?? []),
      hasBars: own.some(({ entry }) => drawnAs(entry, chart?.type) === 'bar'),
    };
  });
};

const crosshairOf = ({ xAxis }: ChartRecord): Options => {
  const crosshair = xAxis?.crosshair;
  // A plain flag carries no look of its own, so the grey line of width 1 is used.
  const own = typeof crosshair === 'object' ? crosshair : {};
  return { type: 'line', lineStyle: { color: own.color ?? '#9aa3ad', width: own.width ?? 1, type: 'solid' }, label: { show: false } };
};

/**
 * Reads the record first, since the axes, the zoom and the series all depend on whether the places
 * are names or numbers. A sideways chart is built like an upright one; at the end its axes and the
 * halves of each pair change places.
 */
export const cartesianPlan = (record: ChartRecord, room: Room): ChartPlan => {
  const reading = readRecord(record);
  const { lines, names, isTime } = reading;
  const { series = [] } = record;
  const uses = usesOf(record, lines);
  // A bar chart without names stays upright, as lying bars need categories to stand on.
  const isSideways = record.chart?.type === 'bar' && names !== null;
  const hasLegend = series.length > 1 && record.legend?.enabled !== false;
  const { height: zoomHeight, dataZoom, ...zoom } = zoomOptions({
    axis: isSideways ? 'y' : 'x',
    places: names?.length ?? Math.max(0, ...lines.map(line => line.length)),
    hasSlider: record.navigator?.enabled === true,
    hasLegend,
  });
  const xAxis = xAxisOf(record, reading);
  const yAxis = yAxisOptions(uses, room);
  // A title takes up room just where its axis is shown. The room goes above an upright chart and
  // below a sideways one.
  const hasNames = uses.some(({ record: axis }, place) => yAxis[place]?.show && axis.title);
  const isXNamed = Boolean(xAxis.name);

  // The space at the bottom is a sum: a legend and an axis name without a slider give 8 + 28 + 0 +
  // 18 = 54. Lines are handed over in full just for series drawn as lines on an axis without
  // names; the others keep the data in their option.
  return {
    ...zoom,
    reach: reading.reach,
    xAxisFor: isTime ? timeLabels(room, record.chart?.type === 'stack_line') : undefined,
    lines: lines.map((line, index) => (!names && drawnAs(series[index] ?? {}, record.chart?.type) === 'line' ? line : undefined)),
    option: {
      ...chartLook,
      grid: {
        left: 10,
        right: 14,
        top: hasNames && !isSideways ? 34 : 14,
        bottom: 8 + (hasLegend ? 28 : 0) + zoomHeight + (isXNamed || (isSideways && hasNames) ? 18 : 0),
        outerBoundsMode: 'same',
        outerBoundsContain: 'axisLabel',
      },
      legend: { ...legendLook, show: hasLegend },
      tooltip: { ...tooltipLook, trigger: 'axis', axisPointer: crosshairOf(record), formatter: axisTip(record, lines, isTime ? fullTime : null) },
      dataZoom,
      xAxis: isSideways ? yAxis.map(({ position: _position, ...axis }) => ({ ...axis, nameLocation: 'middle', nameGap: 26 })) : xAxis,
      yAxis: isSideways ? { ...xAxis, inverse: true, nameLocation: 'end' } : yAxis,
      series: series.map((entry, index) => ({
        ...seriesLook(record, entry, index, lines[index]?.length ?? 0),
        [isSideways ? 'xAxisIndex' : 'yAxisIndex']: Math.min(entry.yAxis ?? 0, yAxis.length - 1),
        data: isSideways ? (lines[index] ?? []).map(([x, y]) => [y, x]) : lines[index],
      })),
    },
  };
};
