// What the waterfall page and its screen both see, and what the page reports.
import { type AppBridge, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { toSafeNumber } from '@/core/utils/numbers';
import type { NumberRange } from '@/core/utils/ranges';
import { isRecord } from '@/core/utils/records';
import { type ChartMargins, default3DConfig, type HeldView, type WaterfallView } from './chartConfig';

/**
 * Ranges and their manual flags are separate fields: a range may be stored without being the
 * user's own choice.
 */
interface WaterfallFields {
  /** The page may draw less while a slider moves. */
  optimizationMode: 'pruned' | 'restored';
  chartReadyData: Record<string, unknown> | null;
  isChartUpdating: boolean;
  xAxisRangeLimit: NumberRange | null;
  yAxisRangeLimit: NumberRange | null;
  lineGap: number;
  viewDistance: number;
  isChartLocked: boolean;
  isMonochrome: boolean;
  isXRangeManuallySet: boolean;
  isYRangeManuallySet: boolean;
  xAxisRange: NumberRange | null;
  yAxisRange: NumberRange | null;
}

/** What the page calls. */
interface WaterfallReports {
  /**
   * The ranges are typed unknown because they come from the page; readRange and readLimit turn
   * them into numbers before they are stored.
   */
  setXAxisRangeData: (range: unknown) => Promise<void>;
  setYAxisRangeData: (range: unknown) => Promise<void>;
  setXAxisRangeLimitData: (range: unknown) => Promise<void>;
  setYAxisRangeLimitData: (range: unknown) => Promise<void>;
  setOnRotationEnd: (turn: Pick<WaterfallView, 'alpha' | 'beta'>) => Promise<void>;
  setOnZoomEnd: (zoom: { margins: ChartMargins }) => Promise<void>;
  onResetXZoom: () => Promise<void>;
  onResetYZoom: () => Promise<void>;
}

export type WaterfallBridgeState = BridgeState & WaterfallFields & WaterfallReports;
export type WaterfallBridge = AppBridge<WaterfallBridgeState>;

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
 * Anything that isn't a record is read as an empty one, so destructuring can't throw and both ends
 * still pass through toSafeNumber.
 */
const readRange = (range: unknown): NumberRange => {
  const { min, max } = isRecord(range) ? range : {};
  return { min: toSafeNumber(min, 3), max: toSafeNumber(max, 3) };
};

/**
 * Raises only the lower end: -3 becomes 0, while max stays as readRange gave it.
 */
const readLimit = (range: unknown): NumberRange => {
  const { min, max } = readRange(range);
  return { min: Math.max(0, min), max };
};

/**
 * Reports go two ways. Ranges, limits and zoom resets change the state of the bridge, whereas
 * rotation and margins go to the held view and leave that state alone.
 */
export const createWaterfallBridge = (view: HeldView): WaterfallBridge =>
  createAppBridge<WaterfallBridgeState>(set => ({
    feature: 'waterfall',
    ...initialFields,
    // Leaves isXRangeManuallySet as it is, so storing a range doesn't by itself mark it as set by
    // the user.
    setXAxisRangeData: async range => set({ xAxisRange: readRange(range) }),
    setYAxisRangeData: async range => set({ yAxisRange: readRange(range) }),
    setXAxisRangeLimitData: async range => set({ xAxisRangeLimit: readLimit(range) }),
    setYAxisRangeLimitData: async range => set({ yAxisRangeLimit: readLimit(range) }),
    // Passes on only the two angles, so other fields of the report can't reach the view.
    setOnRotationEnd: async ({ alpha, beta }) => view.change({ alpha, beta }),
    setOnZoomEnd: async ({ margins }) => view.change({ margins }),
    // Clears the flag only; the last range stays in xAxisRange.
    onResetXZoom: async () => set({ isXRangeManuallySet: false }),
    onResetYZoom: async () => set({ isYRangeManuallySet: false }),
  }));
