// What other features and the app may use of the alarms.
import { action } from '@/core/sagas/operation';

export enum AlarmType {
  ASSET = 'Asset',
  SENSOR = 'Sensor',
}

export const AlarmsListActions = {
  resetAlarmListAllFilters: action('FEATURES/ALARMS/ALARMS_LIST/ALARMS_LIST_RESET_ALL_FILTERS', (resetType: string) => ({ resetType })),
};
