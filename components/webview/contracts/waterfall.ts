/*
 * Holds the state of the waterfall view, the messages beside it and the factory of its bridge.
 * Plain fields get generated setters that store a value as given, while ranges reported by the
 * page pass through a reader that turns both ends into numbers. Reports of turning and zooming
 * leave the state alone and go to the `keepView` callback. Commands such as a reset, which no
 * field keeps, travel as posts.
 */
import { toSafeNumber } from '@/core/utils/numbers';
import type { NumberRange } from '@/core/utils/ranges';
import { isRecord } from '@/core/utils/records';
import { type AppBridge, type BridgeState, createAppBridge } from '../bridge/appBridge';
import { typeFrequencyUnitChange, typeResetChartData } from '../chartPage/messages';
import type { ChartPoint } from './trendline';
import { default3DConfig, type WaterfallView } from './waterfallView';
import { asItComes, type PostSchema, type WithSetters, withSetters } from './typing';

export interface TAWaterfallEvent {
  event_id: number | string;
  event_name: string;
  event_speed_hz?: number | null;
  event_date: string;
  event_time: string;
}

export interface VAWaterfallChartData {
  plotDataArray: readonly (readonly ChartPoint[])[];
  eventArray: readonly TAWaterfallEvent[];
}

/**
 * Lock, colour mode, gap, distance and both ranges are fields of the state as well. Writing such a
 * field does not alter the drawing already held in `chartReadyData`.
 */
export interface WaterfallDrawing extends WaterfallView {
  waterfallChartData: VAWaterfallChartData;
  yAxisUnit: string;
  freqUnit: string;
  isMonochrome: boolean;
  isChartLocked: boolean;
  lineGap: number;
  viewDistance: number;
  /** Null lets the page choose. */
  xAxisRange: NumberRange | null;
  yAxisRange: NumberRange | null;
}

export interface WaterfallFields {
  /** The page may draw less while a slider moves. */
  optimizationMode: 'pruned' | 'restored';
  /**
   * Null at first, then either a drawing or an error. `errorText` occurs in the error alone and
   * tells the two apart.
   */
  chartReadyData: WaterfallDrawing | { errorText: string } | null;
  isChartUpdating: boolean;
  xAxisRangeLimit: NumberRange | null;
  yAxisRangeLimit: NumberRange | null;
  lineGap: number;
  viewDistance: number;
  isChartLocked: boolean;
  isMonochrome: boolean;
  /**
   * Separate from the range: storing a range with `setXAxisRangeData` does not raise this flag,
   * which needs `setIsXRangeManuallySet`.
   */
  isXRangeManuallySet: boolean;
  isYRangeManuallySet: boolean;
  xAxisRange: NumberRange | null;
  yAxisRange: NumberRange | null;
}

/** What the page reports. */
interface WaterfallReports {
  /**
   * Not the generated `setXAxisRange`, which stores its value unread and accepts null. This one
   * takes an incomplete range and stores both ends.
   */
  setXAxisRangeData: (range: Partial<NumberRange>) => Promise<void>;
  setYAxisRangeData: (range: Partial<NumberRange>) => Promise<void>;
  setXAxisRangeLimitData: (range: Partial<NumberRange>) => Promise<void>;
  setYAxisRangeLimitData: (range: Partial<NumberRange>) => Promise<void>;
  setOnRotationEnd: (turn: Pick<WaterfallView, 'alpha' | 'beta'>) => Promise<void>;
  setOnZoomEnd: (zoom: Pick<WaterfallView, 'margins'>) => Promise<void>;
  onResetXZoom: () => Promise<void>;
  onResetYZoom: () => Promise<void>;
}

export interface WaterfallPosts {
  [typeResetChartData]: null;
  'type.resetXZoom': null;
  'type.resetYZoom': null;
  'type.reset3DView': WaterfallView;
  /** The unit itself. */
  [typeFrequencyUnitChange]: string;
}

/**
 * Needs an entry for every key of `WaterfallPosts`, or it does not compile. The data is handed on
 * unchanged.
 */
export const waterfallPosts: PostSchema<WaterfallPosts> = {
  [typeResetChartData]: asItComes,
  'type.resetXZoom': asItComes,
  'type.resetYZoom': asItComes,
  'type.reset3DView': asItComes,
  [typeFrequencyUnitChange]: asItComes,
};

export type WaterfallState = BridgeState & { feature: 'waterfall' } & WithSetters<WaterfallFields> & WaterfallReports;
export type WaterfallBridge = AppBridge<WaterfallState>;

/**
 * `withSetters` makes its setters from the keys present here, so a field left out would have none.
 * It also copies the object, so bridges do not write into this one.
 */
const initialFields: WaterfallFields = {
  optimizationMode: 'restored',
  chartReadyData: null,
  isChartUpdating: false,
  xAxisRangeLimit: null,
  yAxisRangeLimit: null,
  lineGap: default3DConfig.lineGap,
  viewDistance: default3DConfig.viewDistance,
  isChartLocked: false,
  isMonochrome: true,
  isXRangeManuallySet: false,
  isYRangeManuallySet: false,
  xAxisRange: null,
  yAxisRange: null,
};

/**
 * What is not a record counts as `{}`. Destructuring null would throw; this way `toSafeNumber`
 * decides what a missing end becomes.
 */
const readRange = (range: unknown): NumberRange => {
  const { min, max } = isRecord(range) ? range : {};
  return { min: toSafeNumber(min, 3), max: toSafeNumber(max, 3) };
};

/**
 * Only the lower end is held at zero: a `min` read as -0.5 becomes 0, and 2 stays 2. `max` passes
 * as read.
 */
const readLimit = (range: unknown): NumberRange => {
  const { min, max } = readRange(range);
  return { min: Math.max(0, min), max };
};

/** `keepView` is told how the user has turned the chart: that draws nothing, and counts for the next data. */
export const createWaterfallBridge = (keepView: (change: Partial<WaterfallView>) => void): WaterfallBridge =>
  createAppBridge<WaterfallState>(set => ({
    feature: 'waterfall',
    ...withSetters<WaterfallFields>(initialFields, set),
    setXAxisRangeData: async range => set({ xAxisRange: readRange(range) }),
    setYAxisRangeData: async range => set({ yAxisRange: readRange(range) }),
    setXAxisRangeLimitData: async range => set({ xAxisRangeLimit: readLimit(range) }),
    setYAxisRangeLimitData: async range => set({ yAxisRangeLimit: readLimit(range) }),
    // Picks the two angles, so nothing else in the report can overwrite other parts of the kept
    // view.
    setOnRotationEnd: async ({ alpha, beta }) => keepView({ alpha, beta }),
    setOnZoomEnd: async ({ margins }) => keepView({ margins }),
    // Lowers the flag only; `xAxisRange` keeps its last value until something writes it.
    onResetXZoom: async () => set({ isXRangeManuallySet: false }),
    onResetYZoom: async () => set({ isYRangeManuallySet: false }),
  }));
