// Chooses sensors by where they sit. The choice counts when the sheet closes.
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DerivedTreeCheckbox } from '@/components/kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { type TreeListHandle, type TreeRowProps, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import { useTreeSearch } from '@/components/kit/Tree/useTreeSearch';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';
import type { AssetTreeNode } from '@/features/device/assets/public';
import { AlarmsFilterScreenComponentsTestIDs } from '../../testIds';
import { useAlarmFilterContext } from '../context';

interface PathFilterProps {
  nodes: readonly AssetTreeNode[];
  preselectedIds: readonly number[];
}

const Row = ({ node, level, checkedValue, isExpanded, onCheck, onExpand }: TreeRowProps<AssetTreeNode>) => (
  <VTHStack style={[styles.row, { paddingStart: defaultTreeViewIndentationMultiplier * level }]}>
    <VTView style={styles.choice}>
      <DerivedTreeCheckbox value={checkedValue} onValueChange={onCheck} text={node.name} />
    </VTView>
    {node.children.length > 0 ? <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} /> : null}
  </VTHStack>
);

/** Groups have ids of another form. */
const isSensorId = (id: string) => !/[G.]/.test(id);

export const PathFilterCustomComponent = ({ nodes, preselectedIds }: PathFilterProps) => {
  const { modifyFilter, toggleBottomSheet } = useAlarmFilterContext();
  const tree = useRef<TreeListHandle>(null);
  const search = useTreeSearch(tree);
  const ticked = useRef<readonly string[]>(undefined);
  // The tree may lack sensors that a link has named: they stay until the user chooses something.
  const hasChosen = useRef(false);
  const store = useLatestRef(() => {
    if (hasChosen.current) modifyFilter('deviceIds', (ticked.current ?? []).filter(isSensorId).map(Number));
  });
  useEffect(() => () => store.current(), [store]);
  return (
    <VTView style={styles.sheet}>
      <VTSearchBarBottomSheet
        onChangeText={search}
        onClearPress={() => search('')}
        onKeyboardShow={() => toggleBottomSheet('full_extend')}
        onAllAction={isTicked => {
          hasChosen.current = true;
          if (isTicked) tree.current?.selectVisible();
          else tree.current?.unselectVisible();
        }}
        testID={`${AlarmsFilterScreenComponentsTestIDs.PATH_FILTER}/SEARCH_BAR`}
      />
      <VTTreeList<AssetTreeNode>
        ref={tree}
        data={nodes}
        RowComponent={Row}
        preselectedIds={preselectedIds}
        onSelectionChange={ids => {
          // The first report is the tree's own.
          if (ticked.current) hasChosen.current = true;
          ticked.current = ids;
        }}
        listProps={{
          ListEmptyComponent: VTNoRecords,
          renderScrollComponent: sheetScrollComponent,
          ListFooterComponent: <VTView style={styles.end} />,
          bounces: false,
        }}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  row: {
    minHeight: 46,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderBlueGrey,
  },
  choice: { flexShrink: 1 },
  end: { height: 80 },
});
