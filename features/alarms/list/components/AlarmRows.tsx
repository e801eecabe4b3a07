import { StyleSheet } from 'react-native';
import { usePull } from '@/components/hooks/usePull';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTView } from '@/components/kit/VTView/VTView';
import { type AlarmPhase, type AlarmRecord, type AlarmTypeKey } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { AlarmCard } from '../../card/AlarmCard';
import { alarmTopCardHeight } from '../../card/cardSizes';
import type { OnNavigationIconPress } from '../../redirection/AlarmRedirectionHandler';
import { selectAlarmList } from '../../selectors';

interface AlarmRowsProps {
  toggleIsSelected: (alarmId: number) => void;
  alarmType: AlarmTypeKey;
  phase: AlarmPhase;
  onNavigationIconPress: OnNavigationIconPress;
  isRefreshing: boolean;
  refresh: () => void;
}

const keyOf = ({ alarm_id }: AlarmRecord) => String(alarm_id);
const footer = <VTView style={{ height: 30 }} />;

export const AlarmRows = (props: AlarmRowsProps) => {
  const { phase } = props;
  const alarms = useAppSelector(state => selectAlarmList(state).filteredAlarmList);
  const selectedIds = useAppSelector(state => selectAlarmList(state).selectedAlarmIds);
  const sortOrder = useAppSelector(state => selectAlarmList(state).sortOrder);
  const filters = useAppSelector(state => selectAlarmList(state).alarmFilters);
  const { isPulled, pull } = usePull(props.isRefreshing, props.refresh);
  // Somebody else may have closed the selected alarms meanwhile.
  const hasSelection = selectedIds.size > 0 && alarms.some(({ alarm_id }) => selectedIds.has(alarm_id));
  return (
    <VTFlashList<AlarmRecord>
      key={phase}
      data={alarms}
      searchedText={filters.name}
      keptPlaces={{ choice: [sortOrder, filters, isPulled], isOrdered: true, hasSelection }}
      extraData={selectedIds}
      keyExtractor={keyOf}
      estimatedItemSize={alarmTopCardHeight}
      renderItem={({ item }) => (
        <AlarmCard
          alarm={item}
          isSelected={selectedIds.has(item.alarm_id)}
          toggleIsSelected={props.toggleIsSelected}
          alarmType={props.alarmType}
          onNavigationIconPress={props.onNavigationIconPress}
          selectedAlarmPhase={phase}
        />
      )}
      refreshControl={<VTRefreshControl refreshing={props.isRefreshing} onRefresh={pull} />}
      ListFooterComponent={footer}
      style={styles.list}
    />
  );
};

const styles = StyleSheet.create({ list: { marginTop: -5 } });
