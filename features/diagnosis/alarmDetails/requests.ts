import { httpGet } from '@/core/http';
import { type AlarmRecord, allAlarmStatusTypes } from '@/core/records/alarm';
import type { AlarmDetailsRequest } from './actions';

/** One alarm with its diagnosis, whatever its status; no result if the cloud has none of this id. */
export const getAlarmDetails = ({ slug, alarmId }: AlarmDetailsRequest) =>
  httpGet<{ results: AlarmRecord[] }>(
    `orgs/${slug}/device_alarms?alarm_ids=${alarmId}&states=${allAlarmStatusTypes.join(',')}`,
  );
