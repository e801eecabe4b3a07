import { useEffect, useMemo } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectOrgList, selectSubOrgList } from '@/features/organisation/public';
import { DashboardItemsActions } from '../items/actions';
import { itemsOf } from '../items/reducer';
import type { RawDataWidgetQuery } from '../queries/rawData/types';
import { selectDashboardItems } from '../selectors';
import { DashboardItemType, type QueryMap } from './types';
import { orderedWidgets, queryMapOf } from './widgetList';

/** Loads the items of a dashboard; the widgets wait for the names of sites, which their tables need. */
export const useWidgets = (dashboardUUID: string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const items = useAppSelector(selectDashboardItems);
  const areSitesKnown = useAppSelector(
    state => selectOrgList(state).status === 'SUCCESS' && selectSubOrgList(state).status === 'SUCCESS',
  );
  useEffect(() => {
    if (slug) dispatch(DashboardItemsActions.getDashboardItems({ slug, dashboard_uuid: dashboardUUID }));
  }, [dispatch, slug, dashboardUUID]);
  const widgets = useMemo(
    () => (areSitesKnown && slug ? orderedWidgets(itemsOf(items) ?? []).map(queryMapOf) : undefined),
    [areSitesKnown, slug, items],
  );
  return { status: items.status, widgets };
};

const queriedDevices = ({ query, widgetType }: QueryMap): number[] =>
  widgetType === DashboardItemType.RAW_DATA
    ? ((query as RawDataWidgetQuery | undefined)?.data?.devices ?? []).map(({ deviceId }) => deviceId)
    : [];

/** The sensors whose readings any widget shows. */
export const useQueriedDevices = (widgets: readonly QueryMap[] | undefined): readonly number[] =>
  useMemo(() => [...new Set(widgets?.flatMap(queriedDevices))], [widgets]);
