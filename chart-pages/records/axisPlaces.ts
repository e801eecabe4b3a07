// Where the scales of a chart stand: beside each other on both sides, as many as leave enough room for the lines.
import type { Room } from '../charts/plan';
import type { AxisUse } from './yAxes';

type Side = 'left' | 'right' | 'bottom' | 'top';

export interface AxisPlace {
  side: Side;
  /** How many scales stand between this one and the lines. */
  before: number;
  isWritten: boolean;
}

export interface AxisFrame {
  near: Side;
  far: Side;
  /** Room that one scale takes, in CSS pixels. */
  each: number;
  most: number;
}

const leastForLines = 0.55;

export const frameOf = ({ width, height }: Room, isSideways: boolean): AxisFrame => {
  const each = isSideways ? 44 : width > 640 ? 52 : 44;
  const most = Math.floor(((isSideways ? height : width) * (1 - leastForLines)) / each);
  return { near: isSideways ? 'bottom' : 'left', far: isSideways ? 'top' : 'right', each, most: Math.max(2, most) };
};

/** A widget may hide the scale of a line. */
export const isInUse = ({ lines, record }: AxisUse): boolean => lines.length > 0 && record.visible !== false;

/** A record may choose the side; else both are filled evenly. */
export const axisPlacesOf = (uses: readonly AxisUse[], { near, far, most }: AxisFrame): AxisPlace[] => {
  const written = { [near]: 0, [far]: 0 };
  return uses.map(use => {
    const isFar = use.record.opposite ?? written[near]! > written[far]!;
    const side = isFar ? far : near;
    const before = written[side]!;
    const isWritten = isInUse(use) && written[near]! + written[far]! < most;
    if (isWritten) written[side] = before + 1;
    return { side, before, isWritten };
  });
};
