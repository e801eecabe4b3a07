import { listOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import { type AlarmRecord, allAlarmStatusTypes } from '@/core/records/alarm';
import { alarmShape } from '@/core/records/shapes';
import type { AlarmDetailsRequest } from './actions';

/** One alarm with its diagnosis, whatever its status; no result if the cloud has none of this id. */
export const getAlarmDetails = async ({ slug, alarmId }: AlarmDetailsRequest) => {
  const { results } = await httpGet<{ results?: unknown }>(
    `orgs/${slug}/device_alarms?alarm_ids=${alarmId}&states=${allAlarmStatusTypes.join(',')}`,
  );
  return { results: listOf<AlarmRecord>(results, alarmShape) };
};
