// Turns an option record of the kinds line, area, column, bar and scatter into what the charting library takes.
import { legendFor } from '../charts/legend';
import { chartLook } from '../charts/look';
import type { ChartPlan, MakePlan, Options, Room } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { tooltipLook } from '../charts/tip';
import { axisTip, pointTip } from './axisTip';
import { readRecordLines, type RecordLines } from './recordLines';
import { colourOf, drawnAs, seriesLook } from './seriesLook';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { categoryAxis } from './categoryAxis';
import { timeAxis, timeLabels, valueAxis } from './xAxis';
import { type AxisUse, valueAxes } from './yAxes';
import { zoomOptions } from './zoom';
import { axesOf } from './axes';

const xAxisOf = (
  record: ChartOptions,
  { isTime, names, reach }: RecordLines,
  room: Room,
  isSideways: boolean,
): Options => {
  const own = record.xAxis ?? {};
  // Names go first: an axis that has them is never drawn as a time or value scale.
  if (names) return categoryAxis(own, names, room, isSideways);
  return isTime ? timeAxis(own, reach) : valueAxis(own, reach);
};

const usesOf = (record: ChartOptions, lines: readonly (readonly Point[])[]): AxisUse[] => {
  const { series = [], chart } = record;
  const axes = axesOf(record.yAxis);
  return (axes.length > 0 ? axes : [{}]).map((axis, place) => {
    const own = series.map((entry, index) => ({ entry, index })).filter(({ entry }) => (entry.yAxis ?? 0) === place);
    return {
      record: axis,
      colours: own.map(({ entry, index }) => colourOf(entry, index)),
      lines: own.map(({ index }) => lines[index] ?? []),
      hasBars: own.some(({ entry }) => drawnAs(entry, chart?.type) === 'bar'),
    };
  });
};

/** What shows which place the box under the finger speaks of: a line would hide the bar behind it. */
const pointerOf = ({ xAxis }: ChartOptions, hasBars: boolean): Options => {
  const crosshair = xAxis?.crosshair;
  if (hasBars) return { type: 'shadow', shadowStyle: { color: 'rgba(46,99,158,0.08)' }, label: { show: false } };
  // Only an object brings its own colour and width. Left out, true or a number other than 0 gives
  // the usual line; false and 0 give none.
  const own = typeof crosshair === 'object' ? crosshair : {};
  return {
    type: crosshair === false || crosshair === 0 ? 'none' : 'line',
    lineStyle: { color: own.color ?? '#9aa3ad', width: own.width ?? 1, type: 'solid' },
    label: { show: false },
  };
};

/** What is computed once for a record, whatever size the chart has. */
interface Prepared {
  record: ChartOptions;
  read: RecordLines;
  uses: readonly AxisUse[];
  /**
   * One for each series, in the order of the record.
   */
  looks: readonly Options[];
}

/**
 * Runs again for each room it is given, so it only reads what was prepared and leaves the walk
 * through the points to that step.
 */
const planFor = ({ record, read, uses, looks }: Prepared, room: Room): ChartPlan => {
  const { lines, names, isTime } = read;
  const { series = [], chart } = record;
  // Bars without names stay upright, even in a chart of type bar.
  const isSideways = chart?.type === 'bar' && names !== null;
  const hasLegend = series.length > 1 && record.legend?.enabled !== false;
  const legend = hasLegend
    ? legendFor(
        looks.map(({ name }) => String(name)),
        room,
      )
    : { option: { show: false }, height: 0 };
  // The height goes into the bottom margin and dataZoom into the options; whatever else comes back
  // is spread into the plan itself.
  const {
    height: zoomHeight,
    dataZoom,
    ...zoom
  } = zoomOptions({
    axis: isSideways ? 'y' : 'x',
    places: names?.length ?? Math.max(0, ...lines.map(line => line.length)),
    hasSlider: record.navigator?.enabled === true,
    legendHeight: legend.height,
  });
  const xAxis = xAxisOf(record, read, room, isSideways);
  const { axes: yAxis, above, below } = valueAxes(uses, room, isSideways);
  const isXNamed = Boolean(xAxis.name);
  // Also true for a record without series, if it has no names.
  const isOfPoints = !names && series.every(entry => drawnAs(entry, chart?.type) === 'scatter');

  // Lying on its side, a chart swaps both its axes and the two values of each point, and the names
  // run in reverse so that the first stands on top. The bottom margin adds up what stands there:
  // with a legend of 30, a zoom of 40 and a named x axis it is 8 + 30 + 40 + 18 = 96. A series
  // that asks for a scale past the last one gets the last: of two axes, 5 becomes 1. Only series
  // drawn as lines on an axis without names are listed in lines; the others leave undefined in
  // their place, so that the indexes still match.
  return {
    ...zoom,
    reach: read.reach,
    tipFor: isOfPoints ? undefined : perPixel => axisTip(record, read, perPixel),
    xAxisFor: isTime ? timeLabels(room, chart?.type === 'stack_line') : undefined,
    lines: lines.map((line, index) =>
      !names && drawnAs(series[index] ?? {}, chart?.type) === 'line' ? line : undefined,
    ),
    option: {
      ...chartLook,
      grid: {
        left: 10,
        right: 14,
        top: 15 + above,
        bottom: 8 + legend.height + zoomHeight + (isXNamed && !isSideways ? 18 : below),
        outerBoundsMode: 'same',
        outerBoundsContain: 'axisLabel',
      },
      legend: legend.option,
      tooltip: isOfPoints
        ? { ...tooltipLook, trigger: 'item', formatter: pointTip(record, read) }
        : {
            ...tooltipLook,
            trigger: 'axis',
            axisPointer: pointerOf(
              record,
              uses.some(({ hasBars }) => hasBars),
            ),
          },
      dataZoom,
      xAxis: isSideways ? yAxis : xAxis,
      yAxis: isSideways ? { ...xAxis, inverse: true, nameLocation: 'end' } : yAxis,
      series: series.map((entry, index) => ({
        ...looks[index],
        [isSideways ? 'xAxisIndex' : 'yAxisIndex']: Math.min(entry.yAxis ?? 0, yAxis.length - 1),
        data: isSideways ? (lines[index] ?? []).map(([x, y]) => [y, x]) : lines[index],
      })),
    },
  };
};

/** The data may hold many thousand points: they are looked through once. */
export const cartesianPlan = (record: ChartOptions): MakePlan => {
  // These steps build on each other: looks and uses both need the lines that were read. The
  // function returned keeps the results, so a change of size costs no new pass here.
  const read = readRecordLines(record);
  const looks = (record.series ?? []).map((entry, index) => seriesLook(record, entry, index, read.lines[index] ?? []));
  const prepared = { record, read, uses: usesOf(record, read.lines), looks };
  return room => planFor(prepared, room);
};
