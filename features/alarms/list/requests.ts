import { httpGet } from '@/core/http';
import type { AlarmRecord } from '@/core/records/alarm';
import type { AlarmListRequest } from './actions';

export const getAlarmList = ({
  slug,
  alarmType,
  alarmStatusTypes,
  apiAlarmSeverityType,
  fetchDiagnosisData,
}: AlarmListRequest) =>
  httpGet<{ results: AlarmRecord[] }>(
    `orgs/${slug}/device_alarms?alarm_type=${alarmType}&no_diagnosis=${fetchDiagnosisData ? 'False' : 'True'}` +
      `&states=${alarmStatusTypes.join(',')}&severity=${apiAlarmSeverityType.join(',')}`,
  );
