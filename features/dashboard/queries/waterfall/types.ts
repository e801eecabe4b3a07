import type { ChartPoint, TAWaterfallEvent } from '@/features/workflow/va/public';

export interface WaterfallWidgetQuery {
  deviceId: number;
  datapointId: number;
  deviceName?: string;
  /** Days to look back; 0 looks at nothing. */
  duration?: number;
}

export interface WaterfallWidgetResult {
  chartData: { plotDataArray: readonly (readonly ChartPoint[])[]; eventArray: readonly TAWaterfallEvent[] };
  deviceName?: string;
  /** Every event to choose from. */
  allEventList: readonly { id: string; name: string }[];
  chartOptionIndex: number;
  chartSettings: unknown;
  warning?: string;
}
