import { isRecord } from '@/core/utils/records';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

const valueIn = (item: unknown): unknown => (Array.isArray(item) ? item[1] : isRecord(item) ? item.y : item);

/** Whether there is anything to draw. Shares of nothing would look like equal ones. */
export const hasData = ({ chart, series }: ChartOptions): boolean => {
  const isDrawn = (item: unknown) =>
    chart?.type === 'pie' ? Number(valueIn(item)) > 0 : (valueIn(item) ?? null) !== null;
  return series?.some(({ data }) => data?.some(isDrawn)) ?? false;
};
