import type { Point } from './thinning';

export type Options = Record<string, unknown>;

/** Room that a chart has, in CSS pixels. */
export interface Room {
  width: number;
  height: number;
}

/** What the charting library is given, and beside it what it must not be given whole. */
export interface ChartPlan {
  option: Options & { series: Options[] };
  /** Full data of long lines by their place among the series; the option's own data are a stand-in. */
  lines: (readonly Point[] | undefined)[];
  /** The stretch of all data along x, where zooming makes sense. */
  reach?: readonly [number, number];
}

export type MakePlan = (room: Room) => ChartPlan;
