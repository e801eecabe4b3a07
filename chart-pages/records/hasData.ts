import { isRecord } from '@/core/utils/records';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

/** Whether there is anything to draw. Shares of nothing would look like equal ones. */
export const hasData = ({ chart, series }: ChartOptions): boolean =>
  series?.some(({ data }) =>
    chart?.type === 'pie' ? data?.some(slice => isRecord(slice) && Number(slice.y) > 0) : (data?.length ?? 0) > 0,
  ) ?? false;
