// Between search and list: what can be done with the selected alarms, search and order.
import { StyleSheet } from 'react-native';
import { ListSortArrow } from '@/components/kit/ListSortArrow/ListSortArrow';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTBadge } from '@/components/kit/VTBadge/VTBadge';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { Colors } from '@/components/theme/Colors';
import { AlarmPhase } from '@/core/records/alarm';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { ALARMS } from '@/core/identity/rightNames';
import { StatusButtons } from '../../status/StatusButtons';
import { useStatusMark } from '../../status/useStatusMark';
import { AlarmListTopControlTestIDs, AlarmsScreenTestIDs } from '../../testIds';
import type { SortOrder } from '../actions';
import type { SelectionSummary } from '../selection';

interface AlarmListTopControlsProps {
  selection: SelectionSummary;
  setIsSelectAllChecked: (isChecked: boolean) => void;
  listSortOrder: SortOrder;
  setListSortOrder: (order: SortOrder) => void;
  selectedAlarmPhase: AlarmPhase;
  isSearchBarOpen: boolean;
  setIsSearchBarOpen: (isOpen: boolean) => void;
}

export const AlarmListTopControls = (props: AlarmListTopControlsProps) => {
  const { selection, listSortOrder, selectedAlarmPhase, isSearchBarOpen } = props;
  const onStatusMarkPress = useStatusMark(selection.alarms);
  const canUpdate = useCheckAccess(ALARMS.UPDATE) === AccessPermit.ALLOW && selectedAlarmPhase === AlarmPhase.ACTIVE;
  const count = selection.alarms.length;
  return (
    <VTHStack style={styles.strip}>
      <VTHStack
        pointerEvents={canUpdate ? 'auto' : 'none'}
        aria-hidden={!canUpdate}
        style={[styles.marking, !canUpdate && styles.invisible]}
      >
        {count > 0 ? <VTBadge text={count} style={styles.count} /> : null}
        <VTCheckbox
          value={selection.selectAll}
          onValueChange={props.setIsSelectAllChecked}
          testID={AlarmListTopControlTestIDs.SELECT_ALL_ALARMS_CHECKBOX}
        />
        <StatusButtons
          isVisible={count > 0}
          commonStatus={selection.commonStatus}
          onStatusMarkPress={onStatusMarkPress}
        />
      </VTHStack>
      <VTHStack style={styles.end}>
        {isSearchBarOpen ? null : (
          <VTSearchButton
            onSearchPress={() => props.setIsSearchBarOpen(true)}
            searchTintColor={Colors.darkGrey}
            iconButtonStyle={styles.search}
            testID={AlarmsScreenTestIDs.BTN_SEARCH}
          />
        )}
        <ListSortArrow
          listSortOrder={listSortOrder}
          onPress={() => props.setListSortOrder(listSortOrder === 'asc' ? 'desc' : 'asc')}
          testID={AlarmListTopControlTestIDs.LIST_SORT_ARROW}
        />
      </VTHStack>
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  strip: { height: 44, alignItems: 'center', justifyContent: 'space-between', marginHorizontal: 4 },
  marking: { alignItems: 'center', flexShrink: 1 },
  invisible: { opacity: 0 },
  count: { position: 'absolute', top: 0, start: 28, zIndex: 1, backgroundColor: Colors.secondary },
  end: { alignItems: 'center' },
  search: { margin: 0, width: 44, height: 44 },
});
