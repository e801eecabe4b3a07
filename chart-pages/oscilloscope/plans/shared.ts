// What the three kinds of charts have in common.
import { chartLook } from '../../charts/look';
import type { Options, Reach, Room } from '../../charts/plan';
import { type Point, nearestTo } from '../../charts/thinning';
import { tipBox, tooltipLook } from '../../charts/tip';
import { readingText } from '../../format/numbers';
import { ink } from '../../styles/palette';
import type { PageState } from '../state/types';

/** A series as it is drawn: in the units that people read. */
export interface Line {
  name: string;
  colour: string;
  points: readonly Point[];
}

export const frameOptions = (): Options => ({
  ...chartLook,
  grid: { left: 10, right: 16, top: 26, bottom: 22, outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
});

/**
 * Ids come from the position in the list, so a line that moves to another position takes over the
 * id of the one that stood there.
 */
export const lineSeries = (lines: readonly Line[]): Options[] =>
  lines.map(({ name, colour, points }, index) => ({
    id: String(index),
    name,
    type: 'line',
    data: points,
    showSymbol: false,
    color: colour,
    lineStyle: { width: 1.2 },
    silent: true,
  }));

/**
 * The height sets the wished number of intervals, held between 2 and 5: a height of 210 gives 3,
 * while 70 would give 1 and is raised to 2.
 */
export const yAxis = (unit: string, { height }: Room): Options => ({
  type: 'value',
  scale: true,
  name: unit,
  nameLocation: 'end',
  nameGap: 8,
  nameTextStyle: { color: ink.quiet, fontSize: 11, align: 'left' },
  splitNumber: Math.max(2, Math.min(5, Math.round(height / 70))),
  axisLine: { show: false },
  axisTick: { show: false },
  axisLabel: { color: ink.quiet, fontSize: 11 },
  splitLine: { lineStyle: { color: ink.grid } },
});

interface TouchedAxis {
  axisValue: number;
}

/** The readings of all lines at one place. */
export const readingsAt =
  (lines: readonly Line[], unit: string, title: (x: number) => string, aim = (x: number) => x) =>
  ([first]: readonly TouchedAxis[]) => {
    if (!first) return '';
    // A caller may pass an aim that moves the touched place before the search; without one, the
    // axis value is used as it is.
    const place = aim(first.axisValue);
    // A line for which no nearest point is found gets no row, rather than an empty one.
    const rows = lines.flatMap(({ name, colour, points }) => {
      const point = nearestTo(points, place);
      return point ? [{ colour, name, value: readingText(point[1], unit, 4) }] : [];
    });
    return tipBox(title(place), rows);
  };

/** Says the readings of all lines at the finger, unless the finger places a mark, which has a label of its own. */
export const tooltip = (
  { isPlacing, isToolTipLarge }: Pick<PageState, 'isPlacing' | 'isToolTipLarge'>,
  lines: readonly Line[],
  unit: string,
  title: (x: number) => string,
) => ({
  ...tooltipLook,
  show: !isPlacing,
  trigger: 'axis',
  axisPointer: { type: 'line', lineStyle: { color: '#9aa3ad' }, label: { show: false } },
  textStyle: { fontSize: isToolTipLarge ? 13 : 12 },
  formatter: readingsAt(lines, unit, title),
});

export const zoomFor = (lines: readonly Line[]) => {
  const places = Math.max(0, ...lines.map(({ points }) => points.length));
  // The longest line decides: 4000 points give 0.25, and 1000 / 5 = 200 is cut to 100. Without
  // lines or points the divisor is 1, which also ends at 100.
  return { zoomAxes: ['x'] as const, leastZoomSpan: Math.min(100, 1000 / Math.max(1, places)) };
};

/**
 * Each tick gets about 76 of the width after 40 are set aside: 420 gives 5, and a narrow 116 still
 * gets 2.
 */
export const ticksFor = (width: number): number => Math.max(2, Math.floor((width - 40) / 76));

export const reachOfLines = (lines: readonly Line[], start: number): Reach => {
  // The last point counts as the end of its line, so points must be in rising order of x. Empty
  // lines add nothing.
  const ends = lines.flatMap(({ points }) => points.at(-1)?.[0] ?? []);
  // Without any point the reach is still one unit wide, so it never collapses to a single place.
  return [start, ends.length > 0 ? Math.max(...ends) : start + 1];
};
