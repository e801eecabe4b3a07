import type { WaterfallDrawing, WaterfallState } from '@/components/webview/contracts/waterfall';
import type { WaterfallView } from '@/components/webview/contracts/waterfallView';
import type { VAWaterfallChartData } from '../chartTypes';
import type { VASettings } from '../types';

/**
 * New data are shown in the view that the user has chosen. Only ranges that the user has set are kept; the page chooses
 * the others anew.
 */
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
