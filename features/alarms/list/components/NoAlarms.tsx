import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTNoRecordsWithImageAndButton } from '@/components/component';
import { VTSpinner } from '@/components/core';
import { useAppSelector } from '@/core/store';
import { getAlarmCountMap } from '../../count/countMap';
import { selectAlarmCounts } from '../../selectors';

interface NoAlarmsProps {
  isRefreshing: boolean;
  isFiltered: boolean;
  refresh: () => void;
}

export const NoAlarms = ({ isRefreshing, isFiltered, refresh }: NoAlarmsProps) => {
  const { alarmCounts } = useAppSelector(selectAlarmCounts);
  if (isRefreshing) return <VTSpinner style={styles.spinner} />;
  const isFilterToBlame = isFiltered && alarmCounts !== undefined && getAlarmCountMap(alarmCounts).ALERT_ALL !== 0;
  return (
    <VTNoRecordsWithImageAndButton
      imageSource={isFilterToBlame ? pictures.noAlarmsWithFilter : pictures.noAlarms}
      customMessage={isFilterToBlame ? 'No alarms to display for this filter' : 'No Alarms!'}
      buttonText="Refresh"
      onPress={refresh}
    />
  );
};

const styles = StyleSheet.create({ spinner: { marginTop: 40 } });
