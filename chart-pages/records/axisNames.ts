// What stands at the end of each scale: its name, and how the names of several keep clear of each other.
import type { Options, Room } from '../charts/plan';
import { labelWidth } from '../charts/textWidth';
import { unitSign } from '../format/numbers';
import { ink } from '../styles/palette';
import { titleOf } from './axes';
import type { AxisFrame, AxisPlace } from './axisPlaces';
import type { AxisUse } from './yAxes';

const nameHeight = 15;
const mostDots = 6;
const dotWidth = 9;

interface AxisName {
  text: string;
  /** Lines that use the scale together: their dots before the name tell which ones. */
  dots: readonly string[];
  /** Such a name fits above the numbers of its own scale. */
  isShort: boolean;
  /** How many names stand between this one and the chart. */
  line: number;
}

const rim = 24;

export const axisNames = (
  uses: readonly AxisUse[],
  places: readonly AxisPlace[],
  { each }: AxisFrame,
  { width }: Room,
): AxisName[] => {
  const isOneOfSeveral = uses.filter(({ lines }) => lines.length > 0).length > 1;
  const names = uses.map(({ record, colours }, index) => {
    const text = places[index]!.isWritten ? unitSign(titleOf(record)) : '';
    const dots = isOneOfSeveral && colours.length > 1 ? colours.slice(0, mostDots) : [];
    const own = labelWidth(text) + dots.length * dotWidth;
    return { text, dots, isShort: own <= each, isHalf: own > width / 2 - rim };
  });
  // A long name reaches over the scales between it and the lines, so it stands above their names; above those of the
  // other side, too, where it takes more than its half.
  const isSideFree = !names.some(({ isHalf }) => isHalf);
  const hasShort = names.some(({ text, isShort }) => text && isShort);
  const highest: Partial<Record<string, number>> = isSideFree || !hasShort ? {} : { all: 0 };
  return names.map(({ text, dots, isShort }, index) => {
    const over = isSideFree ? places[index]!.side : 'all';
    const line = isShort ? 0 : (highest[over] ?? -1) + 1;
    if (text) highest[over] = Math.max(line, highest[over] ?? 0);
    return { text, dots, isShort, line };
  });
};

export const linesOf = (names: readonly AxisName[]): number =>
  Math.max(0, ...names.map(({ text, line }) => (text ? line + 1 : 0)));

export const heightOf = (lines: number): number => lines * nameHeight;

const dotLook = { width: 6, height: 6, borderRadius: 3 };
const opposite = { left: 'right', right: 'left', bottom: 'center', top: 'center' } as const;

export const nameOptions = (
  { text, dots, line, isShort }: AxisName,
  { side, offset }: AxisPlace,
  colour: string,
  room: Room,
): Options => {
  const isSideways = side === 'bottom' || side === 'top';
  const align = isSideways || (isShort && offset > 0) ? opposite[side] : side;
  return {
    name: dots.map((_colour, place) => `{dot${place}|} `).join('') + text,
    nameLocation: isSideways ? 'middle' : 'end',
    nameGap: isSideways ? 26 : 10 + heightOf(line),
    nameTextStyle: {
      color: colour,
      fontSize: 11,
      align,
      rich: Object.fromEntries(dots.map((own, place) => [`dot${place}`, { ...dotLook, backgroundColor: own }])),
    },
    nameTruncate: { maxWidth: room.width - 2 * rim },
  };
};

/** Says which scales there was no room for. It stands alone above the chart, or below one that lies on its side. */
export const leftOutName = (titles: readonly string[], lines: number, room: Room, isSideways: boolean): Options => ({
  name: `Not to scale: ${titles.map(unitSign).join(', ')}`,
  nameLocation: isSideways ? 'middle' : 'end',
  nameGap: isSideways ? 6 : 10 + heightOf(lines),
  nameTextStyle: { color: ink.quiet, fontSize: 11, align: isSideways ? 'center' : 'left' },
  nameTruncate: { maxWidth: room.width - 64 },
});
