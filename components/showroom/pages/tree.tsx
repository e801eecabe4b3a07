import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DerivedTreeCheckbox } from '@/components/kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
import { type TreeListHandle, type TreeRowProps, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSelectAllClearAllButtons } from '@/components/kit/VTSearch/VTSelectAllClearAllButtons';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';

type Place = { id: string; name: string; children?: Place[] };

const makePlaces = (path: string, names: readonly string[], counts: readonly number[]): Place[] => {
  const [name, ...lower] = names;
  const [count = 0, ...lowerCounts] = counts;
  return Array.from({ length: count }, (_, place) => {
    const id = `${path}${place + 1}`;
    return { id, name: `${name} ${id}`, children: lower.length > 0 ? makePlaces(`${id}.`, lower, lowerCounts) : undefined };
  });
};

// 10 + 100 + 1,000 + 9,000 nodes.
const places = makePlaces('', ['Plant', 'Hall', 'Line', 'Sensor'], [10, 10, 10, 9]);

const PlaceRow = ({ node, level, checkedValue, isExpanded, onCheck, onExpand }: TreeRowProps<Place>) => (
  <VTView style={[styles.row, { paddingStart: 12 + level * defaultTreeViewIndentationMultiplier }]}>
    <DerivedTreeCheckbox value={checkedValue} onValueChange={onCheck} text={node.name} />
    {node.children ? (
      <VTTouchableRipple onPress={onExpand} style={styles.caret} testID={`SHOWROOM/EXPAND/${node.id}`}>
        <VTExpandCollapseArrow type="caret" state={isExpanded ? 'collapsed' : 'right'} />
      </VTTouchableRipple>
    ) : null}
  </VTView>
);

export const TreePage = () => {
  const tree = useRef<TreeListHandle>(null);
  const [tickedCount, setTickedCount] = useState(0);
  return (
    <VTView style={styles.page}>
      <VTSearchBar autoFocus={false} onChangeText={text => tree.current?.setSearchText(text)} onClearPress={() => tree.current?.setSearchText('')} testID="SHOWROOM/TREE_SEARCH" />
      <VTSelectAllClearAllButtons onAllAction={isTicked => (isTicked ? tree.current?.selectVisible() : tree.current?.unselectVisible())} testID="SHOWROOM/TREE_" />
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
        listProps={{ ListEmptyComponent: VTNoRecords }}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, maxWidth: 720, backgroundColor: Colors.background },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 46, borderBottomWidth: 0.5, borderBottomColor: Colors.borderBlueGrey },
  caret: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: { marginHorizontal: 16, marginBottom: 8 },
});
