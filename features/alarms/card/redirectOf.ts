import { VANavigationSource } from '@/core/config/enums';
import { camelCaseToTitleCase } from '@/core/utils/text';
import type { AlarmCardProps } from './AlarmCard';

const present = <T>(entries: readonly (T | null)[]): T[] => entries.filter((entry): entry is T => Boolean(entry));

const sourceOf = (type: string, isPTAlarmList?: boolean) => {
  if (!isPTAlarmList) return undefined;
  return type === 'sensorDashboard' || type === 'sensorData' ? 'powertrain_screen' : VANavigationSource.POWERTRAIN;
};

/** What the card's alarm points to. */
export const redirectOf = ({ alarm, alarmType, onNavigationIconPress, isPTAlarmList }: AlarmCardProps) => {
  const { device_ids, event_ids, latest, redirect_url, redirect_url_type: type = 'vibrationAnalysis' } = alarm;
  const open = () =>
    onNavigationIconPress?.(
      present(device_ids),
      present(event_ids),
      latest,
      type,
      redirect_url,
      alarmType,
      sourceOf(type, isPTAlarmList),
    );
  return { title: camelCaseToTitleCase(type), open };
};
