/*
 * Turns the uses of a chart's value axes into axis options and tells the caller how much room
 * their names need. Places are chosen first, then the names that fit them, then the number of
 * lines those names take; each step needs the one before. An axis that is in use but gets no place
 * is hidden, and the first such axis carries a note naming all that were left out. The result
 * keeps one option for each use, in the same order, so that indexes of series still fit.
 */
import type { Options, Room } from '../charts/plan';
import type { Point } from '../charts/thinning';
import { ink } from '../styles/palette';
import type { AxisRecord } from '@/components/webview/contracts/chartOptions';
import { titleOf } from './axes';
import { axisNumber } from './axisNumber';
import { axisNames, heightOf, leftOutName, linesOf, nameOptions } from './axisNames';
import { axisPlacesOf, frameOf, isInUse } from './axisPlaces';

/**
 * What is drawn against one axis: its record, the colours and points of its lines, and whether
 * bars stand on it.
 */
export interface AxisUse {
  record: AxisRecord;
  colours: string[];
  lines: (readonly Point[])[];
  hasBars: boolean;
}

const hasNegative = (lines: readonly (readonly Point[])[]): boolean =>
  lines.some(line => line.some(point => point[1] < 0));

// 0 is the usual start of an axis. With negative readings it is ignored, or they would be cut off.
const lowerEnd = ({ record, lines }: AxisUse) =>
  record.min === 0 && hasNegative(lines) ? undefined : (record.min ?? undefined);

/**
 * Drops an interval that would crowd the axis: 0 to 1000 by 10 makes 100 steps and is ignored, by
 * 100 makes 10 and stays. A missing min counts as 0. With a missing max the span is NaN, the
 * comparison fails and the interval stays.
 */
const ticks = ({ tickInterval, min, max }: AxisRecord) => {
  if (!tickInterval || tickInterval <= 0) return undefined;
  const span = (max ?? Number.NaN) - (min ?? 0);
  return span / tickInterval > 20 ? undefined : tickInterval;
};

/**
 * Bars must start at zero to be compared by length, so only axes without them may leave zero out.
 * The number of sections follows the height, between 2 and 5: 270 pixels give 3.
 */
const scaleOf = (use: AxisUse, room: Room): Options => ({
  type: 'value',
  min: lowerEnd(use),
  max: use.record.max ?? undefined,
  interval: ticks(use.record),
  scale: !use.hasBars,
  splitNumber: Math.max(2, Math.min(5, Math.round(room.height / 90))),
  axisLine: { show: false },
  axisTick: { show: false },
});

export interface ValueAxes {
  /** One for each use. */
  axes: Options[];
  /** Room that their names take above and below the chart. */
  above: number;
  below: number;
}

/** Where there is no room for all scales that are in use, the chart says which ones it leaves out. */
export const valueAxes = (uses: readonly AxisUse[], room: Room, isSideways = false): ValueAxes => {
  const frame = frameOf(room, isSideways);
  const places = axisPlacesOf(uses, frame);
  const names = axisNames(uses, places, frame, room);
  const lines = linesOf(names);
  const isLeftOut = (use: AxisUse, index: number) => isInUse(use) && !places[index]!.isWritten;
  const leftOut = uses.filter(isLeftOut).map(({ record }) => titleOf(record));
  // Is -1 if nothing is left out, so the test in the loop below then matches no axis.
  const noteAt = uses.findIndex(isLeftOut);
  // Only the first written axis draws grid lines, as those of several scales would run between
  // each other.
  const firstAt = places.findIndex(({ isWritten }) => isWritten);
  const isOneOfSeveral = uses.filter(use => use.lines.length > 0).length > 1;
  const countAt = (side: string) => places.filter(place => place.isWritten && place.side === side).length;

  const axes = uses.map((use, index): Options => {
    const { record, colours } = use;
    const place = places[index]!;
    const scale = scaleOf(use, room);
    if (index === noteAt) {
      // On a sideways chart the note stands beyond the scales written on the near side: after two
      // of them, two steps out.
      const offset = isSideways ? countAt(frame.near) * frame.each : 0;
      const name = leftOutName(leftOut, lines, room, isSideways);
      return {
        ...scale,
        ...name,
        position: frame.near,
        offset,
        axisLabel: { show: false },
        splitLine: { show: false },
      };
    }
    // An axis takes the colour of its line only if several axes hold lines and this one has a
    // single colour; otherwise the colour would tell nothing.
    const colour = (isOneOfSeveral && colours.length === 1 && colours[0]) || ink.quiet;
    return {
      ...scale,
      ...nameOptions(names[index]!, place, colour, room),
      show: place.isWritten,
      position: place.side,
      offset: place.offset,
      axisLabel: { color: colour, fontSize: 11, formatter: axisNumber, hideOverlap: true },
      splitLine: {
        show: index === firstAt && record.gridLineWidth !== 0,
        lineStyle: { color: ink.grid, width: Math.min(record.gridLineWidth ?? 1, 2) },
      },
    };
  });
  const noteLines = noteAt < 0 ? 0 : 1;
  // Sideways, names on the far side take one line however many there are, and the near side has
  // one more for the note. Upright, names and note all stand above.
  return isSideways
    ? { axes, above: heightOf(countAt(frame.far) && 1), below: heightOf(1 + noteLines) }
    : { axes, above: heightOf(lines + noteLines), below: 0 };
};
