// The form field that asks for a place in the asset tree.
import { useMemo } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { selectAssetList, selectAssetListStatus } from '@/features/device/assets/public';
import { announcePick, nothingPicked } from './groupPick';
import { GroupOrgRow } from './GroupOrgRow';
import { type GroupPickerNode, pickableGroups } from './pickableGroups';

/**
 * The field holds no choice of its own. Picks and clearing leave as events, so the parent has to
 * listen with `useGroupPicks` and hand the new name back.
 */
interface GroupSelectionProps {
  /** Name of the group that was picked last; "" when none is. */
  selectedGroupName: string;
  testID?: string;
}

/**
 * "INIT" counts as loading, so a list that hasn't been asked for yet shows the spinner and not the
 * note.
 */
const loading = new Set<string>(['INIT', 'PROGRESS']);

/** Shown when the tree has no groups: a spinner while the list loads, else a note that there are none. */
const NoGroups = () => {
  // Selects a boolean, so a change from "INIT" to "PROGRESS" doesn't draw this again.
  const isLoading = useAppSelector(state => loading.has(selectAssetListStatus(state)));
  return isLoading ? <VTSpinner style={styles.spinner} /> : <VTNoRecords />;
};

/**
 * Reads the assets from the store itself, so a tree that is already open follows changes of the
 * list.
 */
const GroupTree = () => {
  const assets = useAppSelector(selectAssetList);
  // Filtering and nesting run again only when the store holds another list, not on each drawing.
  const groups = useMemo(() => pickableGroups(assets), [assets]);
  // Keeps the tree tall even with few groups: a window 800 high gives at least 640.
  const { height } = useWindowDimensions();
  return (
    <VTView style={[styles.tree, { minHeight: height * 0.8 }]}>
      <VTTreeList<GroupPickerNode>
        data={groups}
        RowComponent={GroupOrgRow}
        listProps={{ ListEmptyComponent: NoGroups, renderScrollComponent: sheetScrollComponent, bounces: false }}
      />
    </VTView>
  );
};

/**
 * Needs nothing from the field, because the pick comes back as an event. Without a mounted sheet
 * the call does nothing.
 */
const openTree = () => {
  Keyboard.dismiss();
  bottomSheetRef.current?.showBottomSheet({
    title: 'Select Group',
    snapPoints: { portrait: ['75%', '100%'], landscape: ['95%'] },
    CustomComponent: <GroupTree />,
  });
};

export const GroupSelection = ({ selectedGroupName, testID }: GroupSelectionProps) => {
  // Clearing announces `nothingPicked`, whose empty path means the top of the tree.
  const chosen = (
    <VTHStack style={styles.chosen}>
      <VTText numberOfLines={1} style={styles.name}>
        {selectedGroupName}
      </VTText>
      <VTIconButton
        icon="close-circle"
        iconColor={Colors.darkGrey}
        size={20}
        onPress={() => announcePick(nothingPicked)}
        testID={`${testID ?? ''}/BTN_CLEAR`}
      />
    </VTHStack>
  );
  // An empty name shows the prompt and the usual icon; otherwise the name and its clear button
  // take their place.
  return (
    <VTBottomSheetField
      selectedOptionText={selectedGroupName || 'Select a group'}
      customComponent={selectedGroupName ? chosen : undefined}
      hideRightIcon={Boolean(selectedGroupName)}
      onPress={openTree}
      testID={testID}
    />
  );
};

const styles = StyleSheet.create({
  tree: { flex: 1 },
  spinner: { padding: 24 },
  chosen: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  name: { maxWidth: '80%' },
});
