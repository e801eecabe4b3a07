// A dialog may stand open for minutes. What somebody else does with its alarms meanwhile isn't written over.
import { useMemo } from 'react';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { type AlarmRecord, displayableAlarmStatusFullNameMap, systemUserName } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { selectAlarmList } from '../../selectors';

const isSame = (opened: AlarmRecord, now?: AlarmRecord) =>
  now?.status === opened.status && (now.state_modified_on ?? 0) === (opened.state_modified_on ?? 0);

/** Which of these alarms are still as they were when the dialog opened, and what became of the others. */
export const useOpenTargets = (opened: readonly AlarmRecord[]) => {
  const held = useAppSelector(state => selectAlarmList(state).alarmList);
  return useMemo(() => {
    const now = new Map(held.map(alarm => [alarm.alarm_id, alarm]));
    const isLeft = (alarm: AlarmRecord) => isSame(alarm, now.get(alarm.alarm_id));
    const changed = opened.filter(alarm => !isLeft(alarm));
    return {
      left: opened.filter(isLeft).map(({ alarm_id }) => alarm_id),
      changed: changed.map(alarm => now.get(alarm.alarm_id) ?? alarm),
    };
  }, [opened, held]);
};

const changeOf = ({ name, status, state_modified_by_user_name: user }: AlarmRecord) =>
  `${name}: ${displayableAlarmStatusFullNameMap[status]} (${user ?? systemUserName})`;

export const ChangedMeanwhile = ({ alarms }: { alarms: readonly AlarmRecord[] }) =>
  alarms.length === 0 ? null : (
    <VTText fontSize="h4" color={Colors.error} numberOfLines={8}>
      {`Changed meanwhile, and left as it is:\n${alarms.map(changeOf).join('\n')}`}
    </VTText>
  );
