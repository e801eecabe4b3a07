import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTNoRecordsWithImageAndButton } from '@/components/screen-state/VTNoRecordsWithImageAndButton';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { useAppSelector } from '@/core/store';
import { getAlarmCountMap } from '../../count/countMap';
import { selectAlarmCounts, selectAlarmList } from '../../selectors';

interface NoAlarmsProps {
  isRefreshing: boolean;
  isFiltered: boolean;
  refresh: () => void;
}

export const NoAlarms = ({ isRefreshing, isFiltered, refresh }: NoAlarmsProps) => {
  const { alarmCounts } = useAppSelector(selectAlarmCounts);
  const { phases, selectedAlarmPhase } = useAppSelector(selectAlarmList);
  // An empty list after a failure must not read as "no alarms".
  const isUnread = phases[selectedAlarmPhase] === 'ERROR';
  if (isRefreshing || (phases[selectedAlarmPhase] !== 'SUCCESS' && !isUnread))
    return <VTSpinner style={styles.spinner} />;
  const isFilterToBlame =
    !isUnread && isFiltered && alarmCounts !== undefined && getAlarmCountMap(alarmCounts).ALERT_ALL !== 0;
  const message = isFilterToBlame ? 'No alarms to display for this filter' : 'No Alarms!';
  return (
    <VTNoRecordsWithImageAndButton
      imageSource={isFilterToBlame ? pictures.noAlarmsWithFilter : pictures.noAlarms}
      customMessage={isUnread ? 'The alarms could not be loaded.' : message}
      buttonText="Refresh"
      onPress={refresh}
    />
  );
};

const styles = StyleSheet.create({ spinner: { marginTop: 40 } });
