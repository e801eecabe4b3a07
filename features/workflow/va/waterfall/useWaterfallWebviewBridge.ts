// The waterfall page and its screen: what both see, what the page reports, what it is told.
import { useMemo, useState } from 'react';
import { type AppBridge, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { typeFrequencyUnitChange, typeResetChartData } from '@/components/webview/chartPage/messages';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { isRecord } from '@/core/utils/records';
import { toSafeNumber } from '@/core/utils/numbers';
import type { NumberRange } from '@/core/utils/ranges';
import { type ChartMargins, default3DConfig, defaultView, type HeldView, type WaterfallView } from './chartConfig';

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

const readRange = (range: unknown): NumberRange => {
  const { min, max } = isRecord(range) ? range : {};
  return { min: toSafeNumber(min, 3), max: toSafeNumber(max, 3) };
};

const readLimit = (range: unknown): NumberRange => {
  const { min, max } = readRange(range);
  return { min: Math.max(0, min), max };
};

export const createWaterfallBridge = (view: HeldView): WaterfallBridge =>
  createAppBridge<WaterfallBridgeState>(set => ({
    feature: 'waterfall',
    ...initialFields,
    setXAxisRangeData: async range => set({ xAxisRange: readRange(range) }),
    setYAxisRangeData: async range => set({ yAxisRange: readRange(range) }),
    setXAxisRangeLimitData: async range => set({ xAxisRangeLimit: readLimit(range) }),
    setYAxisRangeLimitData: async range => set({ yAxisRangeLimit: readLimit(range) }),
    setOnRotationEnd: async ({ alpha, beta }) => view.change({ alpha, beta }),
    setOnZoomEnd: async ({ margins }) => view.change({ margins }),
    onResetXZoom: async () => set({ isXRangeManuallySet: false }),
    onResetYZoom: async () => set({ isYRangeManuallySet: false }),
  }));

const passOn = { validate: (data: unknown) => data };
const postMessageSchema = {
  [typeResetChartData]: passOn,
  'type.resetXZoom': passOn,
  'type.resetYZoom': passOn,
  'type.reset3DView': passOn,
  [typeFrequencyUnitChange]: passOn,
} as const;

export const useWaterfallWebviewBridge = (view: HeldView) => {
  const [waterfallWebviewBridge] = useState(() => createWaterfallBridge(view));
  const { WebViewWithBridge, postMessage } = useWebViewBridge({
    appBridge: waterfallWebviewBridge,
    postMessageSchema,
  });
  const operations = useMemo(
    () => ({
      resetChartData: () => postMessage(typeResetChartData),
      setFrequencyUnit: (unit: string) => postMessage(typeFrequencyUnitChange, unit),
      resetXZoom: () => {
        postMessage('type.resetXZoom');
        waterfallWebviewBridge.setState({ isXRangeManuallySet: false });
      },
      resetYZoom: () => {
        postMessage('type.resetYZoom');
        waterfallWebviewBridge.setState({ isYRangeManuallySet: false });
      },
      reset3DView: () => {
        const { viewDistance, lineGap } = default3DConfig;
        waterfallWebviewBridge.setState({ viewDistance, lineGap });
        postMessage('type.reset3DView', defaultView);
        view.change(defaultView);
      },
    }),
    [postMessage, waterfallWebviewBridge, view],
  );
  return { waterfallWebviewBridge, WebViewWithBridge, ...operations };
};
