// How many open alarms there are. The cloud counts them: filters of the list change nothing here.
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { defaultSeverityMap, severityTypeTextMap, shownSeverities } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { severityColor } from '../looks';
import { selectAlarmCounts } from '../selectors';
import { type CountMap, getAlarmCountMap } from './countMap';
import { AlarmCountStatus } from './counts';
import { SeverityIndicator } from './SeverityIndicator';

const types = ['ALERT_ALL', ...shownSeverities] as const;

export const SeverityCountsRow = () => {
  const { status, alarmCounts } = useAppSelector(selectAlarmCounts);
  const isLoading = status === AlarmCountStatus.INIT || status === AlarmCountStatus.FETCHING;
  const counts: CountMap = alarmCounts?.length ? getAlarmCountMap(alarmCounts) : defaultSeverityMap;
  return (
    <VTHStack style={styles.row}>
      {types.map(type => (
        <SeverityIndicator
          key={type}
          type={type}
          label={severityTypeTextMap[type] ?? 'All'}
          color={severityColor(type)}
          count={counts[type]}
          isLoading={isLoading}
        />
      ))}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: { justifyContent: 'space-evenly', alignSelf: 'center', width: '100%', maxWidth: 560, marginBottom: 10 },
});
