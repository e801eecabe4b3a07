import { type AlarmRecord, isShownSeverity } from '@/core/records/alarm';

/** Alarms name their sensors by numbers or by texts. */
export const alarmsOf = (alarms: readonly AlarmRecord[], deviceIds: readonly number[]): AlarmRecord[] => {
  const ids = new Set(deviceIds);
  return alarms.filter(
    ({ device_ids, severity }) =>
      isShownSeverity(severity) && device_ids.some(id => id !== null && ids.has(Number(id))),
  );
};
