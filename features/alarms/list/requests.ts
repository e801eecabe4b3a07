import { listOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import type { AlarmRecord } from '@/core/records/alarm';
import { alarmShape } from '@/core/records/shapes';
import type { AlarmListRequest } from './actions';

export const getAlarmList = async ({
  slug,
  alarmType,
  alarmStatusTypes,
  apiAlarmSeverityType,
  fetchDiagnosisData,
}: AlarmListRequest) => {
  const { results } = await httpGet<{ results?: unknown }>(
    `orgs/${slug}/device_alarms?alarm_type=${alarmType}&no_diagnosis=${fetchDiagnosisData ? 'False' : 'True'}` +
      `&states=${alarmStatusTypes.join(',')}&severity=${apiAlarmSeverityType.join(',')}`,
  );
  return { results: listOf<AlarmRecord>(results, alarmShape) };
};
