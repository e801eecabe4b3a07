// The tree from which the powertrain of all tabs is chosen.
import { memo, useDeferredValue, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ListFooterDot } from '@/components/screen-state/ListFooters';
import { type TreeListHandle, VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { useTreeSearch } from '@/components/kit/Tree/useTreeSearch';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { Colors } from '@/components/theme/Colors';
import type { OpensScreens } from '@/core/navigation';
import { severityTypeTextMap } from '@/core/records/alarm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { severityColor } from '@/features/alarms/public';
import { SeverityIndicator } from '@/features/alarms/views';
import { DeviceListFAB } from '@/features/device/groups/views';
import { selectAssetListStatus, selectCachedDevices } from '@/features/device/assets/public';
import { UnreadAssets } from '@/features/device/assets/views';
import { PowertrainsScreenActions } from '../selection/actions';
import { useSelectedPowertrain } from '../selection/useSelectedPowertrain';
import { PowertrainsScreenTestIDs } from '../testIds';
import { type PowertrainTrees, type TreeFilter, treeFilters } from './buildTrees';
import { PTSelectorCustomTreeRow } from './PTSelectorCustomTreeRow';
import { indexDevices, sensorFacts } from './sensorFacts';
import { TreeContext, type TreeContextValue } from './treeContext';
import { countPowertrains, getParentGroupNames, type PowertrainTreeNode } from './treeData';
import { TreeHeader } from './TreeHeader';
import { useAutoSelection } from './useAutoSelection';
import { usePowertrainTrees } from './usePowertrainTrees';
import { useRowMenu } from './useRowMenu';

interface FilterRowProps {
  trees: PowertrainTrees;
  filter: TreeFilter;
  setFilter: (filter: TreeFilter) => void;
}

/**
 * Each count comes from that filter's own tree, so the levels needn't add up to the total. A
 * powertrain below a group of the level counts there even if its own level differs. With a fatal
 * group over an error and a quiet powertrain, plus a quiet one at the top, the counts are 2, 1 and
 * 2, while the whole tree has 3.
 */
const FilterRow = ({ trees, filter, setFilter }: FilterRowProps) => (
  <VTHStack style={styles.filters}>
    {treeFilters.map(type => (
      <SeverityIndicator
        key={type}
        type={type}
        label={severityTypeTextMap[type] ?? 'Total'}
        color={severityColor(type)}
        count={countPowertrains(trees[type])}
        isLoading={false}
        pressableProps={{ isSelected: type === filter, onPress: () => setFilter(type) }}
      />
    ))}
  </VTHStack>
);

/**
 * An empty list has several causes, told apart by the status of the asset list. After a success it
 * can also mean that the chosen filter matches nothing. With a status not named here the space
 * stays blank.
 */
const NothingInTree = () => {
  const status = useAppSelector(selectAssetListStatus);
  if (status === 'ERROR') return <UnreadAssets />;
  if (status === 'PROGRESS') return <VTNoRecords customMessage="Loading..." />;
  return status === 'SUCCESS' ? <VTNoRecords /> : null;
};

/**
 * Like NothingInTree, it is defined outside TreeView and passed as a component: one made during
 * drawing would be a new type each time, and React would mount it afresh.
 */
const Footer = () => <ListFooterDot paddingBottom={400} />;

interface PTSelectorTreeViewProps {
  navigation: OpensScreens;
  setSelectedPowertrainName: (text: string) => void;
}

const TreeView = ({ navigation, setSelectedPowertrainName }: PTSelectorTreeViewProps) => {
  const dispatch = useAppDispatch();
  // Outside a drawer there may be nothing to close, so closing then does nothing.
  const { close = () => {} } = useVTRightDrawerContext();
  const trees = usePowertrainTrees();
  // Picks which of the ready trees is listed. Changing it leaves the selection alone:
  // useAutoSelection reads the filter only when the trees themselves change.
  const [filter, setFilter] = useState<TreeFilter>('ALERT_ALL');
  // Deferred, so that the tabs are drawn first: after a choice the tree closes anyway.
  const selected = useDeferredValue(useSelectedPowertrain());
  const tree = useRef<TreeListHandle>(null);
  const search = useTreeSearch(tree);

  // Looks up the path in the whole tree, not the filtered one, so that it doesn't depend on the
  // filter. The name goes to the parent and the node to the store; both must be set together, or
  // the title and the tabs would tell of different powertrains.
  const select = (powertrain: PowertrainTreeNode) => {
    setSelectedPowertrainName(getParentGroupNames(trees.ALERT_ALL, powertrain.id).join(' > '));
    dispatch(PowertrainsScreenActions.addSelectedPowertrain(powertrain));
  };
  // Gets select itself and not the choose of the rows, so an automatic choice leaves the drawer
  // open. Removing the powertrain from the store doesn't touch the name held by the parent, hence
  // the separate forget.
  useAutoSelection({ trees, filter, choose: select, forget: () => setSelectedPowertrainName('') });

  // Depends on the filter too, because another filter hands the list another tree, in which the
  // selected row has to be opened again.
  useEffect(() => {
    if (selected) tree.current?.expandNodes([selected.id]);
  }, [selected, filter]);

  const devices = useAppSelector(selectCachedDevices);
  // The index is built once for each list of devices and shared by the rows. A new list gives a
  // new function, which changes the context value and so makes the rows count again.
  const factsOf = useMemo(() => {
    const index = indexDevices(devices);
    return (node: PowertrainTreeNode) => sensorFacts(node, index);
  }, [devices]);
  const menuOf = useRowMenu(navigation, factsOf);
  // At least select is a new function at each drawing. Reading all three through the ref keeps
  // them out of the dependencies of rowContext; otherwise each drawing of the screen would redraw
  // every row that uses the context.
  const latest = useLatestRef({ select, close, menuOf });
  const rowContext = useMemo<TreeContextValue>(
    () => ({
      navigation,
      selected,
      choose: powertrain => {
        latest.current.select(powertrain);
        latest.current.close();
      },
      menuOf: node => latest.current.menuOf(node),
      factsOf,
    }),
    [navigation, selected, factsOf, latest],
  );

  return (
    <VTView style={styles.view}>
      <TreeHeader close={close} search={search} />
      <FilterRow trees={trees} filter={filter} setFilter={setFilter} />
      <TreeContext value={rowContext}>
        <VTTreeList<PowertrainTreeNode>
          ref={tree}
          data={trees[filter]}
          RowComponent={PTSelectorCustomTreeRow}
          listProps={{ ListEmptyComponent: NothingInTree, ListFooterComponent: Footer }}
        />
      </TreeContext>
      <DeviceListFAB
        isPTFab
        isInPowertrain={false}
        selectedDeviceGroupCount={0}
        navigation={navigation}
        testID={PowertrainsScreenTestIDs.TREE_FAB}
      />
    </VTView>
  );
};

/**
 * Spares the tree a drawing when only its parent changes, as long as the parent passes the same
 * navigation and callback.
 */
export const PTSelectorTreeView = memo(TreeView);

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: Colors.background },
  filters: {
    justifyContent: 'space-around',
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderGrey,
  },
});
