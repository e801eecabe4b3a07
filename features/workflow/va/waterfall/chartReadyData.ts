import type { WaterfallDrawing, WaterfallState } from '@/components/webview/contracts/waterfall';
import type { WaterfallView } from '@/components/webview/contracts/waterfallView';
import type { VAWaterfallChartData } from '../chartTypes';
import type { VASettings } from '../types';

/** New data keep the user's view; ranges that the page chose by itself are left for it to choose again. */
export const chartReadyData = (
  waterfallChartData: VAWaterfallChartData,
  yAxisUnit: string | null | undefined,
  { frequencyUnit }: Pick<VASettings, 'frequencyUnit'>,
  bridge: WaterfallState,
  { alpha, beta, margins }: WaterfallView,
): WaterfallDrawing => ({
  waterfallChartData,
  yAxisUnit: yAxisUnit ?? 'unit',
  freqUnit: frequencyUnit,
  isMonochrome: bridge.isMonochrome,
  isChartLocked: bridge.isChartLocked,
  lineGap: bridge.lineGap,
  viewDistance: bridge.viewDistance,
  xAxisRange: bridge.isXRangeManuallySet ? bridge.xAxisRange : null,
  yAxisRange: bridge.isYRangeManuallySet ? bridge.yAxisRange : null,
  alpha,
  beta,
  margins,
});
