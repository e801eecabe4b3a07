/*
 * Builds the options of an x axis in three kinds: time, plain numbers and names. All share the
 * same title, lines and grid, and differ in their bounds and in how labels are made. Time labels
 * pass through a filter with a memory, so each axis needs a filter of its own.
 */
import type { Options } from '../charts/plan';
import { timeLabel } from '../format/time';
import { ink } from '../styles/palette';
import { type AxisRecord, titleOf } from './types';
import { axisNumber } from './yAxes';

/** A stretch too wide for its labels' detail would repeat the same text at several ticks. */
export const withoutRepeats = (label: (value: number) => string) => {
  let last = { index: -1, text: '' };
  return (value: number, index: number): string => {
    const text = label(value);
    // A rising index means the same pass over the ticks. A new pass starts again at a low index,
    // so its first label is kept even if it equals the last one drawn. Texts A, A, B come out as
    // A, blank, B.
    const isRepeat = index > last.index && text === last.text;
    last = { index, text };
    return isRepeat ? '' : text;
  };
};

export type SpanNow = () => number;

const shared = (record: AxisRecord): Options => ({
  name: titleOf(record),
  nameLocation: 'middle',
  nameGap: 26,
  nameTextStyle: { color: ink.quiet, fontSize: 11 },
  axisLine: { lineStyle: { color: ink.line } },
  axisTick: { lineStyle: { color: ink.line } },
  splitLine: { show: (record.gridLineWidth ?? 0) > 0, lineStyle: { color: ink.grid, width: Math.min(record.gridLineWidth ?? 1, 2) } },
});

const labelLook = { color: ink.quiet, fontSize: 11, hideOverlap: true };

export const timeAxis = (record: AxisRecord, reach: readonly [number, number] | undefined, spanNow: SpanNow): Options => ({
  ...shared(record),
  type: 'time',
  min: reach?.[0],
  max: reach?.[1],
  axisLabel: { ...labelLook, formatter: withoutRepeats(value => timeLabel(value, spanNow())) },
});

/**
 * Bounds in the record win over the reach of the data; each side is chosen separately.
 */
export const valueAxis = (record: AxisRecord, reach: readonly [number, number] | undefined): Options => ({
  ...shared(record),
  type: 'value',
  min: record.min ?? reach?.[0],
  max: record.max ?? reach?.[1],
  axisLabel: { ...labelLook, formatter: axisNumber, showMinLabel: true },
});

export const categoryAxis = (record: AxisRecord, names: readonly string[]): Options => ({
  ...shared(record),
  type: 'category',
  data: names,
  axisLabel: { ...labelLook, width: 84, overflow: 'truncate' },
});
