/*
 * Loads the active alarms for a slug and joins them with the cached devices and the widget's query
 * into the entries of the map. The request runs through `useAnswer` and depends on the slug and
 * the user's standing, while the join is a memo of its own. A new device list or query is
 * therefore worked in without another request.
 */
import { useCallback, useMemo } from 'react';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { describeError } from '@/core/logging/describeError';
import { AlarmPhase, defaultAlarmStateFilters, shownSeverities } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { formattedErrorMessage } from '@/core/utils/errors';
import { getAlarmList } from '@/features/alarms/public';
import { selectCachedDevices } from '@/features/device/assets/public';
import { useAnswer, type WidgetQueryOutput } from '../useAnswer';
import { formMapChartQueryResult, type MapChartQuery, type MapChartQueryResult, mapProblem } from './mapResult';

const fetchAlarms = async (slug: string) => {
  try {
    const { results } = await getAlarmList({
      slug,
      alarmType: 'ASSET',
      alarmStatusTypes: defaultAlarmStateFilters[AlarmPhase.ACTIVE],
      apiAlarmSeverityType: shownSeverities,
      fetchDiagnosisData: true,
    });
    // The time is kept with the alarms, so joining them again later gives the same ages and radii.
    return { alarms: results, nowMs: Date.now() };
  } catch (error) {
    console.warn('No alarms for a map:', describeError(error));
    throw formattedErrorMessage(null, 'something went wrong', 'fetching alarm map chart data');
  }
};

/** Computed again when the list of sensors changes, which may arrive after the alarms. */
export const useMapChartQuery = (query: MapChartQuery, slug: string): WidgetQueryOutput<MapChartQueryResult> => {
  const devices = useAppSelector(selectCachedDevices);
  const isSuperAdmin = useIsSuperAdmin();
  // The cloud shows super admins more, so another standing asks anew.
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  const ask = useCallback(() => fetchAlarms(slug), [slug, isSuperAdmin]);
  // Without a slug there is no `ask`, and the widget stays in loading.
  const { resultSet: answer, isLoading, error, retry } = useAnswer(slug ? ask : undefined);
  return useMemo(() => {
    if (!answer) return { isLoading, error, retry };
    const resultSet = formMapChartQueryResult(query, devices, answer.alarms, answer.nowMs);
    // No `retry` goes with these messages: the alarms did arrive, and the problem lies in the
    // query or in what was found.
    return { isLoading, resultSet, error: mapProblem(query, resultSet) };
  }, [query, devices, answer, isLoading, error, retry]);
};
