// Gathers what the widgets report and hands it to the chart page.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { useCallback, useEffect, useRef } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { replaceArrayElementAt } from '@/core/utils/lists';
import { getMainOrgNameFromOrgList } from '@/core/utils/orgs';
import { selectOrgs, selectSubOrgList } from '@/features/organisation/public';
import type { useDashboardWebviewBridge } from '../bridge/useDashboardWebviewBridge';
import { siteNameOf, withSitesNamed } from './siteNames';
import type { QueryMap } from './types';
import { isSupportedDashboardType, placeholderOf } from './widgetList';

type Bridge = ReturnType<typeof useDashboardWebviewBridge>['dashboardWebviewBridge'];

const isTableOfSites = ({ chart, tableColumns }: ChartOptions) =>
  chart?.type === 'table' &&
  Array.isArray(tableColumns) &&
  tableColumns.some(({ key }: { key: string }) => key.endsWith('.suborg_uuid'));

/** Answers name sites by their ids. Tables get the names along, charts in place of the ids. */
const useSiteNames = () => {
  const { slug = '' } = useSlugContext();
  const orgs = useAppSelector(selectOrgs);
  const { subOrgList } = useAppSelector(selectSubOrgList);
  // A new function with each list: the widgets then report again, with the names that came after them.
  return useCallback(
    (options: ChartOptions): ChartOptions => {
      const organisationName = () => getMainOrgNameFromOrgList(orgs, slug);
      if (isTableOfSites(options)) return { ...options, subOrgList, parentOrgName: organisationName() };
      return withSitesNamed(options, siteNameOf(subOrgList, organisationName));
    },
    [slug, orgs, subOrgList],
  );
};

export const useChartOptions = (bridge: Bridge, widgets: readonly QueryMap[] | undefined) => {
  const withSiteNames = useSiteNames();
  const reported = useRef(new Map<number, ChartOptions>());

  useEffect(() => {
    for (const { widgetType } of widgets ?? [])
      if (!isSupportedDashboardType(widgetType)) console.info('Unsupported dashboard item type:', widgetType);
    void bridge.getState().setChartOptionsArray(widgets?.map(placeholderOf) ?? []);
    return () => void bridge.getState().setChartOptionsArray([]);
  }, [bridge, widgets]);

  return useCallback(
    (index: number, options: ChartOptions) => {
      const waiting = reported.current;
      // Widgets that are ready at the same moment are sent one by one: the page can draw the first while the others are
      // still on their way.
      const sendNext = () => {
        const [next] = waiting;
        if (!next) return;
        const [place, own] = next;
        waiting.delete(place);
        const { chartOptionsArray: all, setChartOptionsArray } = bridge.getState();
        // Skip widgets of a dashboard that was left, and those that were read again without a change.
        if (place < all.length && !deepEqual(all[place], own))
          void setChartOptionsArray(replaceArrayElementAt<ChartOptions>(all, place, own));
        if (waiting.size > 0) setTimeout(sendNext, 0);
      };
      if (waiting.size === 0) setTimeout(sendNext, 0);
      waiting.set(index, withSiteNames(options));
    },
    [bridge, withSiteNames],
  );
};
