/*
 * Selects a dashboard for a user who arrives without one. Focus, a list that has been read and the
 * lack of a real selection are folded into one flag, and the effect acts when that flag turns
 * true. Its own dispatch fills the selection, which turns the flag off again; with an empty list
 * there is only a toast.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';
import { DashboardListActions } from '../list/dashboardList';
import { useFeatureConfigRestrictedDashboardList } from '../selection/useFeatureConfigRestrictedDashboardList';
import type { DashboardRecord } from '../types';
import { DashboardUUIDAlias } from '../types';

/**
 * A flagged default wins wherever it stands; without one the first entry is taken, and an empty
 * list gives undefined.
 */
const pickDefault = (dashboards: readonly DashboardRecord[]): DashboardRecord | undefined => {
  const own = dashboards.find(({ is_default }) => is_default);
  if (own) return own;
  console.info('Default dashboard not set, selecting the first dashboard instead');
  return dashboards[0];
};

/** Opens the user's own dashboard for whoever looks at this screen and has asked for no other. */
export const useDefaultDashboard = (): void => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { status, dashboardListData, selectedDashboardUUID: selected } = useFeatureConfigRestrictedDashboardList();
  // The alias for the default counts as no selection, so asking for it ends in the uuid of an
  // actual dashboard.
  const isOpen = selected !== undefined && selected !== DashboardUUIDAlias.DEFAULT_DASHBOARD;
  // Focus is part of the condition, so a screen in the background selects nothing and decides
  // again when the user comes back.
  const isWanted = isFocused && status === 'SUCCESS' && !isOpen;
  useEffect(() => {
    if (!isWanted) return;
    const dashboard = pickDefault(dashboardListData);
    if (dashboard) {
      console.info('Selecting default dashboard');
      dispatch(DashboardListActions.updateSelectedDashboardUUID(dashboard.dashboard_uuid));
    } else dispatch(toast({ title: '', message: 'No dashboards present', kind: 'info' }));
    // The list may change while the choice stands.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, isWanted]);
};
