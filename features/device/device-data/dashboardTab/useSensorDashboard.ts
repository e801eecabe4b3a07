// Loads the dashboard of the sensor's type and fills its widgets over the chosen range.
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails, datapointActions } from '@/features/device/records/public';
import { selectSensorDashboard } from '../selectors';
import { GetSensorDashboardActions, GetWidgetDataActions } from '../sensorDashboard/sensorDashboard';
import type { GenericDashboard } from '../sensorDashboard/types';
import { useOwnDatapoints } from '../useOwnDatapoints';
import { calculateStartTs, type DateRangeText } from './dateRanges';
import { matchWidgets } from './matchWidgets';

const useDashboard = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isFocused = useIsFocused();
  const { status, data } = useAppSelector(selectSensorDashboard);
  const details = useAppSelector(selectDeviceDetails);
  const device = details.status === 'SUCCESS' ? details.device : undefined;
  const load = useCallback(() => {
    if (slug && device)
      dispatch(GetSensorDashboardActions.fetchSensorDashboard({ slug, deviceType: device.device_type }));
  }, [dispatch, slug, device]);
  useEffect(() => {
    if (isFocused && status === 'INIT') load();
  }, [isFocused, status, load]);
  return { dashboard: data, hasFailed: status === 'ERROR', load };
};

const useForgetting = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(datapointActions.resetDatapoints());
      dispatch(GetSensorDashboardActions.fetchSensorDashboardReset());
      dispatch(GetWidgetDataActions.fetchWidgetDataReset());
    },
    [dispatch],
  );
};

export const useSensorDashboard = (deviceId: number | string, range: DateRangeText) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { datapoints, status, load: loadDatapoints } = useOwnDatapoints(deviceId);
  const { dashboard, hasFailed, load } = useDashboard();
  useForgetting();
  const { datapointConfigs } = datapoints;
  // What was found stays on screen while the lists are loaded anew.
  const [found, setFound] = useState<{ dashboard: GenericDashboard; datapointConfigs: typeof datapointConfigs }>();
  const isNew = dashboard !== found?.dashboard || datapointConfigs !== found?.datapointConfigs;
  if (dashboard && status === 'SUCCESS' && isNew) setFound({ dashboard, datapointConfigs });
  const matched = useMemo(
    () => found && matchWidgets(found.dashboard.widgets, Object.values(found.datapointConfigs)),
    [found],
  );

  // The other tab loads the same datapoints again and again: only what differs is worth new questions.
  useDeepCompareEffect(
    () => {
      if (!slug || !matched?.questions.length) return;
      dispatch(GetWidgetDataActions.fetchWidgetDataReset());
      const startTs = calculateStartTs(range, new Date());
      for (const question of matched.questions)
        dispatch(GetWidgetDataActions.fetchWidgetData({ slug, deviceId, startTs, ...question }));
    },
    [slug, deviceId, range, matched?.questions],
    false,
  );
  return {
    matched,
    hasFailed: !found && (hasFailed || status === 'ERROR'),
    ask: () => {
      if (hasFailed) load();
      if (status === 'ERROR') loadDatapoints();
    },
  };
};
