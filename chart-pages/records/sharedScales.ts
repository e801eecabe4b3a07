// Charts one below the other are compared with each other: those of one unit share a scale.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { Reach } from '../charts/plan';
import { ticksOf } from '../format/ticks';
import { axesOf, titleOf } from './axes';
import { readPoints } from './points';

/** Readings without a unit may mean anything. Charts of the analytics service all show the same measure. */
const unitOf = ({ yAxis, tooltip }: ChartOptions, index: number): string => {
  const [axis = {}] = axesOf(yAxis);
  return tooltip?.datapointUnit === '' ? `chart ${index}` : titleOf(axis);
};

const valuesOf = ({ series = [] }: ChartOptions): number[] =>
  series.flatMap(({ data }) => readPoints(data, null, false).map(([, value]) => value)).filter(Number.isFinite);

/** From the lowest to the highest value of all, widened to round numbers. */
const scaleOver = (values: readonly number[]): Reach | undefined => {
  let [min, max] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  for (const value of values) [min, max] = [Math.min(min, value), Math.max(max, value)];
  const [first = 0, second = first] = ticksOf({ min, max }, 5);
  const step = second - first;
  return step > 0 ? [Math.floor(min / step) * step, Math.ceil(max / step) * step] : undefined;
};

export const withSharedScales = (charts: readonly ChartOptions[]): ChartOptions[] => {
  const units = charts.map(unitOf);
  const scales = new Map(
    [...new Set(units)].map(unit => [
      unit,
      scaleOver(charts.filter((_chart, index) => units[index] === unit).flatMap(valuesOf)),
    ]),
  );
  return charts.map((chart, index) => {
    const [min, max] = scales.get(units[index]!) ?? [];
    // Small charts have room for three numbers.
    const tickInterval = min === undefined || max === undefined ? undefined : (max - min) / 2;
    return { ...chart, yAxis: { ...axesOf(chart.yAxis)[0], min, max, tickInterval } };
  });
};
