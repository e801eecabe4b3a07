// Reads the data of a line, area, column, bar or scatter record: points for every series, and what the x axis means.
import { isRecord } from '@/core/utils/records';
import { shortDate } from '@/core/utils/shortDate';
import type { Reach } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { shortNumber } from '../format/numbers';
import { dayOrHour, fullTime, toMs } from '../format/time';
import { groupOf } from '../format/words';
import { inOrder, readPoints, reachOf } from './points';
import { drawnAs } from './seriesLook';
import type { AxisRecord, ChartOptions } from '@/components/webview/contracts/chartOptions';

export interface RecordLines {
  isTime: boolean;
  /** Labels side by side instead of a scale. */
  names: string[] | null;
  lines: (readonly Point[])[];
  reach: Reach | undefined;
  /** The full name of a place on the x axis. */
  placeText: (place: number) => string;
}

const almostDayMs = 23 * 3_600_000;
/** Added on both sides of a single reading, so that the axis has a length. */
export const roomMs = 1_800_000;

/** Charts that stand on top of each other share one stretch of time. */
const ownReach = ({ min, max }: AxisRecord, isTime: boolean): Reach | undefined => {
  if (min == null || max == null || max <= min) return undefined;
  return isTime ? [toMs(min), toMs(max)] : [min, max];
};

// Whether each value stands for a whole day: its time of day is then left out.
const isDaily = ({ labels }: AxisRecord, [from, to]: Reach, count: number): boolean => {
  const asked = isRecord(labels) ? labels.isByHourMinuteSecondSelected : undefined;
  return typeof asked === 'boolean' ? !asked : count > 1 && (to - from) / (count - 1) >= almostDayMs;
};

const onScale = (record: ChartOptions, isTime: boolean, categories: readonly unknown[] | undefined): RecordLines => {
  const { xAxis = {}, series = [], chart } = record;
  const places = isTime && categories ? categories.map(place => toMs(Number(place))) : null;
  const lines = series.map(({ data }) => inOrder(readPoints(data, places, isTime)));
  const whole = reachOf(lines, isTime ? roomMs : 1);
  // Lines fill their axis from edge to edge; single points need some air around them.
  const hasLines = series.some(entry => drawnAs(entry, chart?.type) === 'line');
  const count = Math.max(0, ...lines.map(line => line.length));
  const timeText = whole && isDaily(xAxis, whole, count) ? (time: number) => shortDate(new Date(time)) : fullTime;
  return {
    isTime,
    names: null,
    lines,
    reach: ownReach(xAxis, isTime) ?? (isTime || hasLines ? whole : undefined),
    placeText: isTime ? timeText : shortNumber,
  };
};

const byName = (
  { xAxis = {}, series = [] }: ChartOptions,
  isTime: boolean,
  categories: readonly unknown[],
): RecordLines => {
  const times = isTime ? categories.map(place => toMs(Number(place))) : [];
  const whole: Reach = [times[0] ?? 0, times.at(-1) ?? 0];
  const isByDay = isDaily(xAxis, whole, times.length);
  const dateOf = (time: number) => shortDate(new Date(time));
  const names = isTime
    ? times.map(time => (isByDay ? dateOf(time) : dayOrHour(time, whole[1] - whole[0])))
    : categories.map(groupOf);
  const fullNames = isTime ? times.map(isByDay ? dateOf : fullTime) : names;
  return {
    isTime: false,
    names,
    lines: series.map(({ data }) => readPoints(data, null, false)),
    reach: undefined,
    placeText: place => fullNames[place] ?? '',
  };
};

export const readRecordLines = (record: ChartOptions): RecordLines => {
  const { xAxis, series = [], chart } = record;
  const isTime = xAxis?.hasTimeAxis === true || xAxis?.type === 'datetime' || chart?.type === 'stack_line';
  const categories = xAxis?.xAxisCategories ?? xAxis?.categories;
  // Bars stand side by side, so their places are names even where they mean times.
  const hasBars = series.some(entry => drawnAs(entry, chart?.type) === 'bar');
  return categories && (!isTime || hasBars) ? byName(record, isTime, categories) : onScale(record, isTime, categories);
};
