/*
 * Builds the charting library's options for axes of time and of values from an axis record. Both
 * kinds start from sharedAxis and add their type and, if a reach is given, fixed ends. Tick places
 * and labels of a time axis come separately from timeLabels, since they depend on the stretch that
 * shows: it takes the room first and returns a function to call with each new stretch.
 */
import type { Options, Reach, Room } from '../charts/plan';
import { dayOrHour, timeLabel } from '../format/time';
import { timeTicks } from '../format/timeTicks';
import { ink } from '../styles/palette';
import type { AxisRecord } from '@/components/webview/contracts/chartOptions';
import { axisNumber } from './axisNumber';
import { titleOf } from './axes';

const dayMs = 86_400_000;

/**
 * Grid lines appear only if the record asks for them, and are at most 2 wide.
 */
export const sharedAxis = (record: AxisRecord): Options => ({
  name: titleOf(record),
  nameLocation: 'middle',
  nameGap: 26,
  nameTextStyle: { color: ink.quiet, fontSize: 11 },
  axisLine: { lineStyle: { color: ink.line } },
  axisTick: { lineStyle: { color: ink.line } },
  splitLine: {
    show: (record.gridLineWidth ?? 0) > 0,
    lineStyle: { color: ink.grid, width: Math.min(record.gridLineWidth ?? 1, 2) },
  },
});

export const labelLook = { color: ink.quiet, fontSize: 11, margin: 10, hideOverlap: true };

export const timeAxis = (record: AxisRecord, reach: Reach | undefined): Options => ({
  ...sharedAxis(record),
  type: 'time',
  min: reach?.[0],
  max: reach?.[1],
});

/** Ticks and labels for the stretch that shows. Stacked charts say the day only, as their labels stand close. */
export const timeLabels =
  ({ width }: Room, isDaysOnly: boolean) =>
  ([from, to]: Reach): Options => {
    const span = to - from;
    // About 70 pixels go to each label, with at least two asked for: a width of 390 gives 5. Days
    // only falls back to 0 once the stretch is a day or shorter.
    const customValues = timeTicks(
      from,
      to,
      Math.max(2, Math.floor((width - 40) / 70)),
      isDaysOnly && span > dayMs ? dayMs : 0,
    );
    const label = isDaysOnly ? timeLabel : dayOrHour;
    // Labels and tick marks get the same places, or marks would stand without a label.
    return {
      axisLabel: { ...labelLook, customValues, formatter: (value: number) => label(value, span) },
      axisTick: { customValues, lineStyle: { color: ink.line } },
    };
  };

/**
 * A given reach may end at an uneven number, so the label at its upper end is hidden. Without one
 * the library decides.
 */
export const valueAxis = (record: AxisRecord, reach: Reach | undefined): Options => ({
  ...sharedAxis(record),
  type: 'value',
  min: reach?.[0],
  max: reach?.[1],
  scale: true,
  axisLabel: { ...labelLook, formatter: axisNumber, showMaxLabel: reach ? false : undefined },
});
