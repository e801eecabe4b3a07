import { AlarmPhase, type AlarmRecord } from '@/core/records/alarm';
import { allClearedAlarmFiltersValue, getFilteredAlarmList, sortAlarms } from '@/features/alarms/public';

const everyOpenOne = { alarmFilters: allClearedAlarmFiltersValue, selectedAlarmPhase: AlarmPhase.ACTIVE };

/** Newest first. Alarms name their sensors by numbers or by texts. */
export const openAlarmsOf = (
  alarms: readonly AlarmRecord[],
  deviceIds: readonly number[],
  isUserSuperAdmin = false,
): AlarmRecord[] => {
  const ids = new Set(deviceIds);
  const own = alarms.filter(({ device_ids }) => device_ids.some(id => id !== null && ids.has(Number(id))));
  return sortAlarms(getFilteredAlarmList(own, { ...everyOpenOne, isUserSuperAdmin }), AlarmPhase.ACTIVE, 'desc');
};
