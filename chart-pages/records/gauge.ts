/*
 * Plans a gauge with one hand for each series, all on the range of the first y axis. The first
 * series also draws the scale, its coloured bands and the hub, so that these don't lie on top of
 * each other several times. An unknown value hides its hand, while the text below still goes
 * through the same lookup.
 */
import { chartLook } from '../charts/look';
import type { ChartPlan, Room } from '../charts/plan';
import { readingText } from '../format/numbers';
import { ink, seriesColour } from '../styles/palette';
import { axisNumber } from './axisNumber';
import type { AxisRecord, ChartOptions, SeriesRecord } from '@/components/webview/contracts/chartOptions';
import { axesOf, titleOf } from './axes';

export const rangeOf = ({ min, max }: AxisRecord): [number, number] => {
  const from = min ?? 0;
  const to = max ?? 100;
  // An empty or reversed range would make the shares below divide by 0 or turn round. A min of 100
  // without a max meets the default 100 and becomes 100 to 101.
  return to > from ? [from, to] : [from, from + 1];
};

/** Nothing for a gauge whose value isn't known: a hand at 0 would pass for one. */
export const gaugeValue = ({ data }: SeriesRecord): number | undefined =>
  data?.[0] == null ? undefined : Number(data[0]) || 0;

/** The library wants each colour with the place where it ends, from 0 to 1. */
const bandColours = ({ plotBands = [] }: AxisRecord, [min, max]: [number, number]): [number, string][] => {
  const share = (value: number) => Math.min(1, Math.max(0, (value - min) / (max - min)));
  // Each band begins where the one before it ends, so ends have to rise: one that ends no further
  // than its predecessor in the list, or at the minimum, is dropped. On a range from 0 to 50, ends
  // of 20, 40 and 60 become 0.4, 0.8 and 1.
  const bands = plotBands
    .map(({ to, color }): [number, string] => [share(to), color])
    .filter(([end], index, all) => end > (all[index - 1]?.[0] ?? 0));
  // The last colour must reach 1, so a neutral one fills what the bands leave.
  return (bands.at(-1)?.[0] ?? 0) < 1 ? [...bands, [1, ink.line]] : bands;
};

export const gaugePlan = (record: ChartOptions, { width, height }: Room): ChartPlan => {
  const [axis = {}] = axesOf(record.yAxis);
  const range = rangeOf(axis);
  const { series = [] } = record;
  const isAlone = series.length === 1;
  // Follows the shorter side: 300 by 200 gives 9 pixels, and small gauges keep 8.
  const band = Math.max(8, Math.min(width, height) * 0.045);
  return {
    option: {
      ...chartLook,
      series: series.map((entry, index) => ({
        type: 'gauge',
        min: range[0],
        max: range[1],
        startAngle: 240,
        endAngle: -60,
        center: ['50%', '54%'],
        radius: '92%',
        splitNumber: 5,
        axisLine: { show: index === 0, lineStyle: { width: band, color: bandColours(axis, range) } },
        axisTick: { show: index === 0, distance: 4, length: 4, splitNumber: 5, lineStyle: { color: ink.line } },
        splitLine: { show: index === 0, distance: 4, length: 9, lineStyle: { color: ink.quiet, width: 1.5 } },
        axisLabel: { show: index === 0, distance: band + 8, color: ink.quiet, fontSize: 11, formatter: axisNumber },
        pointer: {
          show: gaugeValue(entry) !== undefined,
          length: '62%',
          width: 5,
          itemStyle: { color: index === 0 ? ink.text : seriesColour(index) },
        },
        anchor: { show: index === 0, size: 12, showAbove: true, itemStyle: { color: ink.text } },
        title: { show: false },
        detail: {
          offsetCenter: [0, isAlone ? '48%' : `${34 + index * 13}%`],
          fontSize: isAlone ? 20 : 12,
          fontWeight: 600,
          color: index === 0 ? ink.text : seriesColour(index),
          // Reads the record, not the number the library passes: for an unknown value that would
          // be the start of the range, put into data as a stopgap.
          formatter: () =>
            `${isAlone ? '' : `${entry.name ?? ''}: `}${readingText(gaugeValue(entry), titleOf(axis))}`.trim(),
        },
        data: [{ value: gaugeValue(entry) ?? range[0], name: entry.name ?? '' }],
      })),
    },
  };
};
