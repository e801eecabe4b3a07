import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AssetTreeNode } from '@/features/device/assets/public';
import { AlarmsListActions } from '../list/actions';
import { selectAlarmList } from '../selectors';
import { AlarmsFilterScreenComponentsTestIDs, FilterFieldsTestIDs } from '../testIds';
import { AlarmFilterBottomSheetRenderHandler } from './components/AlarmFilterBottomSheetRenderHandler';
import {
  ModifiedByField,
  PathFilterField,
  SeverityFilterField,
  SiteSelectionField,
  StatusFilterField,
} from './components/fields';
import { NonUIAlarmFilterChip } from './components/NonUIAlarmFilterChip';
import { OccurredFilterInputField } from './components/OccurredFilterInputField';
import { AlarmFilterContext, useAlarmFilterContext } from './context';
import { useFilterControls } from './useFilterControls';

const AlarmApplyButton = ({ goBack }: { goBack: () => void }) => {
  const { applyFilter } = useAlarmFilterContext();
  const { length } = useAppSelector(selectAlarmList).filteredAlarmList;
  const press = () => {
    applyFilter();
    goBack();
  };
  return (
    <VTButton
      enableHaptics
      onPress={press}
      style={styles.apply}
      testID={AlarmsFilterScreenComponentsTestIDs.BTN_ALARM_APPLY}
    >
      {`Show ${length} Results`}
    </VTButton>
  );
};

interface FilterFieldsProps {
  nodes: readonly AssetTreeNode[];
  goBack: () => void;
}

/** Kept apart from the screen, so that opening a sheet doesn't draw all fields again. */
const FilterFields = memo(({ nodes, goBack }: FilterFieldsProps) => (
  <VTKeyboardAvoidingScrollView>
    <VTView style={styles.fields}>
      <SeverityFilterField />
      <StatusFilterField />
      <ModifiedByField />
      <SiteSelectionField />
      <PathFilterField nodes={nodes} />
      <OccurredFilterInputField />
      <NonUIAlarmFilterChip />
      <AlarmApplyButton goBack={goBack} />
    </VTView>
  </VTKeyboardAvoidingScrollView>
));

const noNodes: readonly AssetTreeNode[] = [];

export const AlarmsFilterScreen = (screen: ScreenProps<'AlarmsFilterScreen'>) => {
  const { navigation, route } = screen;
  useLeaveWithOrganisation(screen);
  const dispatch = useAppDispatch();
  const { sheetRef, bottomSheetData, controls } = useFilterControls();
  const goBack = useCallback(() => navigation.goBack(), [navigation]);
  useBackKey(goBack);
  const clearAll = () => dispatch(AlarmsListActions.resetAlarmListAllFilters('clear_all_filters'));
  return (
    <VTSafeAreaView>
      <VTHeader navTitle="Filters" navigation={navigation}>
        <AppBarRightButton text="Clear All" onPress={clearAll} testID={FilterFieldsTestIDs.BTN_CLEAR_ALL} />
      </VTHeader>
      <AlarmFilterContext value={controls}>
        <FilterFields nodes={route.params?.pathFilterTreeNodeData ?? noNodes} goBack={goBack} />
        <AlarmFilterBottomSheetRenderHandler sheetRef={sheetRef} bottomSheetData={bottomSheetData} />
      </AlarmFilterContext>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  fields: { gap: 14, width: '100%', maxWidth: 640, alignSelf: 'center', padding: 16, paddingBottom: 100 },
  apply: { alignSelf: 'center', marginTop: 20 },
});
