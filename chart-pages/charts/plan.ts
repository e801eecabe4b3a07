import type { Point } from './thinning';

export type Options = Record<string, unknown>;

/** Room that a chart has, in CSS pixels. */
export interface Room {
  width: number;
  height: number;
}

/** A stretch of the x axis. */
export type Reach = readonly [number, number];

/** What the charting library is given, and beside it what depends on how far the user has zoomed in. */
export interface ChartPlan {
  option: Options & { series: Options[] };
  /** Full data of long lines by their place among the series; the library gets what of them can be seen. */
  lines?: readonly (readonly Point[] | undefined)[];
  /** The whole x axis. */
  reach?: Reach;
  zoomAxes?: readonly ZoomAxis[];
  /** In percent of the whole. */
  leastZoomSpan?: number;
  /** What the box under the finger says, when a pixel stands for so much of the x axis. */
  tipFor?: (perPixel: number) => unknown;
  /** Further options of the x axis for the stretch that shows. */
  xAxisFor?: (shown: Reach) => Options;
  /** Further options of the only y axis. */
  yAxisFor?: (shown: Reach) => Options;
}

/** The axes, as they lie on the screen, along which the user can zoom. */
export type ZoomAxis = 'x' | 'y';

export type MakePlan = (room: Room) => ChartPlan;
