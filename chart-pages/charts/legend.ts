// The names of a chart's lines below it: on as many lines as they need, or in pages where these would be too many.
import { legendLook } from './look';
import { fitted, labelWidth } from './textWidth';
import type { Options, Room } from './plan';

const lineHeight = 18;
const between = 14;
/** A name stands behind its dot. */
const dotWidth = 14;
/** The library keeps so much free on both sides. */
const rim = 5;

/** Of a chart's height, for each line of names. */
const leastHeight = 68;
const pageButtons = 14;

const linesFor = (names: readonly string[], width: number): number => {
  let [lines, taken] = [1, 0];
  for (const name of names) {
    const own = dotWidth + labelWidth(name) + between;
    if (taken > 0 && taken + own > width) [lines, taken] = [lines + 1, 0];
    taken += own;
  }
  return lines;
};

export interface Legend {
  option: Options;
  /** Room that it takes below the chart. */
  height: number;
}

/** A page holds whole names, one below the other: side by side the next one would be cut off at the edge. */
const inPages = (count: number, formatter: (name: string) => string): Legend => {
  const height = count * lineHeight + pageButtons + 4;
  const option = {
    ...legendLook,
    orient: 'vertical',
    height,
    itemGap: 0,
    pageButtonGap: 3,
    pageIconSize: pageButtons,
    formatter,
  };
  return { height: height + 10, option };
};

export const legendFor = (names: readonly string[], room: Room): Legend => {
  const width = room.width - 2 * rim;
  const most = width - dotWidth - between;
  const lines = linesFor(
    names.map(name => fitted(name, most)),
    width,
  );
  const formatter = (name: string) => fitted(name, most);
  if (lines === 1) return { height: 28, option: { ...legendLook, formatter } };
  const mostLines = Math.max(2, Math.floor(room.height / leastHeight));
  if (lines > mostLines) return inPages(mostLines - 1, formatter);
  return {
    height: 10 + lines * lineHeight,
    option: {
      ...legendLook,
      type: 'plain',
      itemGap: 0,
      textStyle: { ...legendLook.textStyle, lineHeight, padding: [0, between, 0, 0] },
      formatter,
    },
  };
};
