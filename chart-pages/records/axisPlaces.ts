// Where the scales of a chart stand: beside each other on both sides, as many as leave enough room for the lines.
import type { Room } from '../charts/plan';
import { labelWidth } from '../charts/textWidth';
import { ticksOf } from '../format/ticks';
import { axisNumber } from './axisNumber';
import type { AxisUse } from './yAxes';

type Side = 'left' | 'right' | 'bottom' | 'top';

export interface AxisPlace {
  side: Side;
  /** Room that the scales between this one and the lines take. */
  offset: number;
  isWritten: boolean;
}

export interface AxisFrame {
  near: Side;
  far: Side;
  /** Room that one scale takes, in CSS pixels. Long numbers take more where they stand side by side. */
  each: number;
  forAll: number;
}

const leastForLines = 0.55;

export const frameOf = ({ width, height }: Room, isSideways: boolean): AxisFrame => {
  const each = isSideways ? 44 : width > 640 ? 52 : 44;
  const forAll = (isSideways ? height : width) * (1 - leastForLines);
  return { near: isSideways ? 'bottom' : 'left', far: isSideways ? 'top' : 'right', each, forAll };
};

/** A widget may hide the scale of a line. */
export const isInUse = ({ lines, record }: AxisUse): boolean => lines.length > 0 && record.visible !== false;

const aroundNumbers = 14;

const widthOfNumbers = ({ lines, record }: AxisUse): number => {
  let min = record.min ?? Number.POSITIVE_INFINITY;
  let max = record.max ?? Number.NEGATIVE_INFINITY;
  for (const line of lines)
    for (const [, value] of line) {
      if (value === null) continue;
      if (value < min) min = value;
      if (value > max) max = value;
    }
  const widths = ticksOf({ min, max }, 5).map(tick => labelWidth(axisNumber(tick)));
  return Math.max(0, ...widths) + aroundNumbers;
};

/** A record may choose the side; else both are filled evenly. There is always room for two. */
export const axisPlacesOf = (uses: readonly AxisUse[], { near, far, each, forAll }: AxisFrame): AxisPlace[] => {
  const taken = { [near]: 0, [far]: 0 };
  // The points are only looked through where one scale could run into the next.
  const haveNeighbours = near === 'left' && uses.filter(isInUse).length > 2;
  let count = 0;
  return uses.map(use => {
    const isFar = use.record.opposite ?? taken[near]! > taken[far]!;
    const side = isFar ? far : near;
    const offset = taken[side]!;
    const own = haveNeighbours ? Math.max(each, widthOfNumbers(use)) : each;
    const isWritten = isInUse(use) && (count < 2 || taken[near]! + taken[far]! + own <= forAll);
    if (isWritten) {
      taken[side] = offset + own;
      count += 1;
    }
    return { side, offset, isWritten };
  });
};
