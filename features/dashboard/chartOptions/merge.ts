import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { isRecord } from '@/core/utils/records';

const merged = (earlier: unknown, later: unknown): unknown => {
  if (later === undefined) return earlier;
  if (isRecord(earlier) && isRecord(later)) return deepMerge(earlier, later);
  if (!Array.isArray(earlier) || !Array.isArray(later)) return later;
  const length = Math.max(earlier.length, later.length);
  return Array.from({ length }, (_, index) => merged(earlier[index], later[index]));
};

/**
 * Later records win, field by field and element by element; what they leave out stays.
 * None of them is changed, and lists that only one of them has are taken as they are: they may be long.
 */
export const deepMerge = (...records: readonly Readonly<Record<string, unknown>>[]): ChartOptions => {
  const result: Record<string, unknown> = {};
  for (const record of records)
    for (const [key, value] of Object.entries(record)) result[key] = merged(result[key], value);
  return result;
};
