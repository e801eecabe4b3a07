// The alarms behind the picture of a machine. The store has room for those of one machine, and several screens show
// pictures: the one in front reads its own again when another has been there.
import { useEffect } from 'react';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  type AssetAlarm,
  FetchAssetDashboardActions as Dashboard,
  FetchAssetWidgetActions as Widget,
} from '../alarmData/alarmData';

export interface MachineOwner {
  slug: string;
  /** Slug of the sub-organisation that the machine belongs to; "" when nobody knows. */
  owner: string;
}

interface MachineAlarms {
  /** Or known to be missing: without them the picture still shows where the sensors sit. */
  areAlarmsKnown: boolean;
  alarms?: AssetAlarm[];
}

export const useMachineAlarms = (path: string, place?: MachineOwner): MachineAlarms => {
  const dispatch = useAppDispatch();
  const isFocused = useSafeIsFocused();
  const { status, assetDashboard } = useAppSelector(state => state.features.dashboard.assetDashboard);
  const widget = useAppSelector(state => state.features.dashboard.assetWidget);
  const uuid = assetDashboard?.widgets?.find(({ widget_type }) => widget_type === 'ASSET_ALARMS')?.widget_uuid;
  const isOwn = widget.assetPath === path;

  useEffect(() => {
    if (place && isFocused && status === 'INIT')
      dispatch(Dashboard.fetchAssetDashboardData(place.slug, 'asset_dashboard'));
  }, [dispatch, place, isFocused, status]);

  useEffect(() => {
    if (place?.owner && isFocused && uuid && !isOwn) dispatch(Widget.fetchAssetWidgetData(place.owner, uuid, path));
  }, [dispatch, place, isFocused, uuid, isOwn, path]);

  useEffect(
    () => () => {
      dispatch(Dashboard.resetFetchAssetDashboardData());
      dispatch(Widget.resetFetchAssetWidgetData());
    },
    [dispatch],
  );

  const isAnswered = isOwn && (widget.status === 'SUCCESS' || widget.status === 'ERROR');
  return {
    areAlarmsKnown: isAnswered || status === 'ERROR' || (status === 'SUCCESS' && !uuid),
    alarms: isOwn ? widget.widgetData?.data : undefined,
  };
};
