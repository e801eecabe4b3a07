/*
 * Fetches the battery status of an organisation's devices for a widget, filling in the threshold
 * when the widget sets none, and offers it as a hook.
 */
import { useCallback } from 'react';
import type { BatteryStatusRecord } from '@/components/webview/contracts/dashboard';
import { id, key, listOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { useAnswer } from './useAnswer';

export interface BatteryWidgetQuery {
  days_left_min_threshold?: number;
  sort_asc_by?: string;
}

/** A year ahead unless the widget says otherwise. */
export const batteryThreshold = ({ days_left_min_threshold }: BatteryWidgetQuery = {}): number =>
  days_left_min_threshold || 365;

export const fetchBatteryStatus = async (slug: string, query: BatteryWidgetQuery = {}) => {
  const answer = await httpGet(`orgs/${slug}/battery_status`, {
    days_left_min_threshold: batteryThreshold(query),
    ...(query.sort_asc_by && { sort_asc_by: query.sort_asc_by }),
  });
  // Lowest first: 5 remaining comes before 40.
  return listOf<BatteryStatusRecord>(answer, { device_id: key(id) }).sort(
    (a, b) => a.batt_remaining - b.batt_remaining,
  );
};

export const useBatteryWidgetQuery = (query: BatteryWidgetQuery | undefined, slug: string) => {
  // A new `query` object makes a new `ask` even if its content is equal, so callers should pass a
  // stable one. With an empty slug no function is handed on.
  const ask = useCallback(() => fetchBatteryStatus(slug, query), [slug, query]);
  return useAnswer(slug ? ask : undefined);
};
