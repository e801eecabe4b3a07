import { useCallback, useEffect, useMemo } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectOrgList, selectSubOrgList } from '@/features/organisation/public';
import { DashboardItemsActions, itemsOf } from '../items/dashboardItems';
import type { RawDataWidgetQuery } from '../queries/rawData/types';
import { selectDashboardItems } from '../selectors';
import { DashboardItemType, type QueryMap } from './types';
import { orderedWidgets, queryMapOf } from './widgetList';

const settled = ['SUCCESS', 'ERROR'];

/**
 * Loads the items of a dashboard, and reads them again each time it is opened. Until the answer arrives, the former
 * items stay.
 */
export const useWidgets = (dashboardUUID: string, openings: number) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const items = useAppSelector(selectDashboardItems);
  // Widgets need the names of the sites, but don't wait for them after a failure: their tables then only say less.
  const areSitesSettled = useAppSelector(state =>
    [selectOrgList(state), selectSubOrgList(state)].every(({ status }) => settled.includes(status)),
  );
  const isOther = items.status === 'INIT' || items.dashboardUUID !== dashboardUUID;
  const load = useCallback(
    (isQuiet = false) => {
      const request = slug && DashboardItemsActions.getDashboardItems({ slug, dashboard_uuid: dashboardUUID });
      if (request) dispatch(isQuiet ? reloading(request) : request);
    },
    [dispatch, slug, dashboardUUID],
  );
  useEffect(() => {
    if (isOther) load();
  }, [isOther, load]);
  const status = useLatestRef(items.status);
  useEffect(() => {
    if (openings > 0 && settled.includes(status.current)) load(status.current === 'SUCCESS');
    // Only for repeated openings: a change of dashboard is loaded by the effect above.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [openings]);
  // A link may have opened a dashboard of another organisation, which knows nothing of the former widgets.
  const isReady = areSitesSettled && Boolean(slug) && !isOther;
  const widgets = useMemo(
    () => (isReady ? orderedWidgets(itemsOf(items) ?? []).map(queryMapOf) : undefined),
    [isReady, items],
  );
  return { status: items.status, widgets, load };
};

const queriedDevices = ({ query, widgetType }: QueryMap): number[] =>
  widgetType === DashboardItemType.RAW_DATA
    ? ((query as RawDataWidgetQuery | undefined)?.data?.devices ?? []).map(({ deviceId }) => deviceId)
    : [];

/** The sensors whose readings any widget shows. */
export const useQueriedDevices = (widgets: readonly QueryMap[] | undefined): readonly number[] =>
  useMemo(() => [...new Set(widgets?.flatMap(queriedDevices))], [widgets]);
