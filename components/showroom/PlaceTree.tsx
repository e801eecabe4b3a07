// A tree of 10,110 places with its search, as pickers use it: on a page and in the sheet.
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DerivedTreeCheckbox } from '@/components/kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import {
  type TreeListHandle,
  type TreeRowProps,
  VTTreeList,
  type VTTreeListProps,
} from '@/components/kit/Tree/VTTreeList';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTDoneCancelBottomSheetButton } from '@/components/kit/VTBottomSheet/VTDoneCancelBottomSheetButton';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';

type Place = { id: string; name: string; children?: Place[] };

/**
 * Builds one level of the tree and calls itself for the next with the rest of both lists. The
 * lists should be equally long: a missing count is taken as 0 and gives an empty list of children.
 * Places on the last level get undefined instead, by which the row knows that there is nothing to
 * expand.
 */
const makePlaces = (path: string, names: readonly string[], counts: readonly number[]): Place[] => {
  const [name, ...lower] = names;
  const [count = 0, ...lowerCounts] = counts;
  return Array.from({ length: count }, (_, place) => {
    // Below the top level the path ends in a dot, so the ids stay unique in the whole tree: path
    // "1.3." and place 1 give "1.3.2", the second line in the third hall of the first plant.
    const id = `${path}${place + 1}`;
    return {
      id,
      name: `${name} ${id}`,
      children: lower.length > 0 ? makePlaces(`${id}.`, lower, lowerCounts) : undefined,
    };
  });
};

/**
 * 10 plants, 100 halls, 1,000 lines and 9,000 sensors make the 10,110 that PlaceTree states as
 * fixed text, so a change of these counts must change that text too.
 */
const places = makePlaces('', ['Plant', 'Hall', 'Line', 'Sensor'], [10, 10, 10, 9]);

/**
 * Only places with children get a caret. An empty list would count as children as well, which is
 * why makePlaces leaves it out on the last level.
 */
const PlaceRow = ({ node, level, checkedValue, isExpanded, onCheck, onExpand }: TreeRowProps<Place>) => (
  <VTView style={[styles.row, { paddingStart: 12 + level * defaultTreeViewIndentationMultiplier }]}>
    <DerivedTreeCheckbox value={checkedValue} onValueChange={onCheck} text={node.name} />
    {node.children ? <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} /> : null}
  </VTView>
);

type PlaceTreeProps = { listProps?: VTTreeListProps<Place>['listProps'] };

/**
 * The search bar drives the list through its ref, so typing doesn't draw this component again.
 * Only the number of ticked ids comes back, as state for the line between them. The given
 * listProps are spread last, so a caller can also replace the view for an empty list.
 */
export const PlaceTree = ({ listProps }: PlaceTreeProps) => {
  const tree = useRef<TreeListHandle>(null);
  const [tickedCount, setTickedCount] = useState(0);
  return (
    <>
      <VTSearchBarBottomSheet
        onChangeText={text => tree.current?.setSearchText(text)}
        onClearPress={() => tree.current?.setSearchText('')}
        onKeyboardShow={() => bottomSheetRef.current?.getRef().current?.expand()}
        onAllAction={isTicked => (isTicked ? tree.current?.selectVisible() : tree.current?.unselectVisible())}
        testID="SHOWROOM/TREE"
      />
      <VTText fontSize="h4" color={Colors.disabledText} style={styles.count}>
        {`${tickedCount} of 10,110 ticked`}
      </VTText>
      <VTTreeList<Place>
        ref={tree}
        data={places}
        RowComponent={PlaceRow}
        preselectedIds={['1.1']}
        preExpandedIds={['1.1']}
        onSelectionChange={ids => setTickedCount(ids.length)}
        listProps={{ ListEmptyComponent: VTNoRecords, ...listProps }}
      />
    </>
  );
};

/**
 * Shows the same tree in the shared sheet, with the sheet's own scroll component for the list.
 * Done and Cancel both just hide the sheet: the ticks are handed to nobody.
 */
export const openTreeSheet = () => {
  const hide = () => bottomSheetRef.current?.hideBottomSheet();
  bottomSheetRef.current?.showBottomSheet({
    title: 'Select places',
    snapPoints: { portrait: ['75%', '100%'], landscape: ['95%'] },
    CustomComponent: (
      <VTView style={styles.sheet}>
        <VTDoneCancelBottomSheetButton onDonePress={hide} onCancelPress={hide} testID="SHOWROOM/TREE_" />
        <PlaceTree listProps={{ renderScrollComponent: sheetScrollComponent }} />
      </VTView>
    ),
  });
  // Sent once the sheet has been asked to show; Done and Cancel inside it take the place of the
  // close button.
  bottomSheetRef.current?.updateProps({ closeButtonText: '', isCloseable: false });
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 46,
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderBlueGrey,
  },
  count: { marginHorizontal: 16, marginVertical: 8 },
  sheet: { flex: 1 },
});
