// Gathers what the widgets report and hands it to the chart page.
import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { getMainOrgNameFromOrgList } from '@/core/utils/orgs';
import { selectOrgs, selectSubOrgList } from '@/features/organisation/public';
import type { useDashboardWebviewBridge } from '../bridge/useDashboardWebviewBridge';
import type { ChartOptions } from '../chartOptions/types';
import type { QueryMap } from './types';
import { placeholderOf } from './widgetList';

type Bridge = ReturnType<typeof useDashboardWebviewBridge>['dashboardWebviewBridge'];

const namesSites = ({ chart, tableColumns }: ChartOptions) =>
  (chart as { type?: string } | undefined)?.type === 'table' &&
  Array.isArray(tableColumns) &&
  tableColumns.some(({ key }: { key: string }) => key.endsWith('.suborg_uuid'));

/** Tables name sites by their ids; the page gets the names along. */
const useSiteNames = () => {
  const { slug = '' } = useSlugContext();
  const orgs = useAppSelector(selectOrgs);
  const { subOrgList } = useAppSelector(selectSubOrgList);
  const latest = useLatestRef({ slug, orgs, subOrgList });
  return useCallback(
    (options: ChartOptions): ChartOptions => {
      if (!namesSites(options)) return options;
      const now = latest.current;
      return { ...options, subOrgList: now.subOrgList, parentOrgName: getMainOrgNameFromOrgList(now.orgs, now.slug) };
    },
    [latest],
  );
};

export const useChartOptions = (bridge: Bridge, widgets: readonly QueryMap[] | undefined) => {
  const withSiteNames = useSiteNames();
  const reported = useRef(new Map<number, ChartOptions>());

  useEffect(() => {
    bridge.getState().setChartOptionsArray(widgets?.map(placeholderOf) ?? []);
    return () => bridge.getState().setChartOptionsArray([]);
  }, [bridge, widgets]);

  // Many widgets get ready in one moment: they cross to the page together.
  return useCallback(
    (index: number, options: ChartOptions) => {
      const waiting = reported.current;
      if (waiting.size === 0)
        queueMicrotask(() => {
          const all = [...bridge.getState().chartOptionsArray];
          // A dashboard that was left has no place for them any more.
          for (const [place, own] of waiting) if (place < all.length) all[place] = own;
          waiting.clear();
          bridge.getState().setChartOptionsArray(all);
        });
      waiting.set(index, withSiteNames(options));
    },
    [bridge, withSiteNames],
  );
};
