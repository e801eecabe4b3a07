// A tree drawn as one recycling list. The caller brings the nodes and the component that draws one row.
import type { FlashListRef } from '@shopify/flash-list';
import {
  type ComponentType,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ThemeProvider } from 'react-native-paper';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { customThemePaper } from '@/components/theme/theme';
import { visibleRows } from './expansion';
import type { TreeRowProps } from './TreeCell';
import { type TreeListProps, TreeRows } from './TreeRows';
import type { TreeNode } from './treeIndex';
import * as model from './treeModel';

export type { TreeRowProps } from './TreeCell';

export type TreeListHandle = {
  /** Narrows the tree to names that contain the text, whatever the letter case. */
  setSearchText: (text: string) => void;
  /** Ticks or unticks every node that the search leaves visible. */
  selectVisible: () => void;
  unselectVisible: () => void;
  selectNodes: (ids: readonly model.NodeId[]) => void;
  unselectNodes: (ids: readonly model.NodeId[]) => void;
  expandAll: () => void;
  collapseAll: () => void;
  /** Opens these nodes and everything above them. */
  expandNodes: (ids: readonly model.NodeId[]) => void;
};

export type VTTreeListProps<Node extends TreeNode<Node>> = {
  data: readonly Node[];
  RowComponent: ComponentType<TreeRowProps<Node>>;
  preselectedIds?: readonly model.NodeId[];
  preExpandedIds?: readonly model.NodeId[];
  /** Ids of all fully ticked nodes, parents included: once at first and after every change. */
  onSelectionChange?: (ids: string[]) => void;
  onExpandedChange?: (ids: string[]) => void;
  /** Settings of the list underneath; a new `extraData` redraws the rows. */
  listProps?: TreeListProps;
  ref?: Ref<TreeListHandle>;
};

export const VTTreeList = <Node extends TreeNode<Node>>(props: VTTreeListProps<Node>) => {
  const { data, RowComponent, onSelectionChange, onExpandedChange, listProps } = props;
  const [held, setHeld] = useState(() => model.openTree(data, props.preselectedIds, props.preExpandedIds));
  const state = held.source === data ? held : model.withNodes(held, data);
  if (state !== held) setHeld(state);

  const list = useRef<FlashListRef<number>>(null);
  useImperativeHandle(
    props.ref,
    () => ({
      setSearchText: text => {
        setHeld(now => model.searched(now, text));
        list.current?.scrollToOffset({ offset: 0, animated: false });
      },
      selectVisible: () => setHeld(now => model.visibleTicked(now, true)),
      unselectVisible: () => setHeld(now => model.visibleTicked(now, false)),
      selectNodes: ids => setHeld(now => model.ticked(now, ids, true)),
      unselectNodes: ids => setHeld(now => model.ticked(now, ids, false)),
      expandAll: () => setHeld(model.allExpanded),
      collapseAll: () => setHeld(model.allCollapsed),
      expandNodes: ids => setHeld(now => model.expanded(now, ids)),
    }),
    [],
  );

  const { tree, ticks, expansion, search, searchExpansion } = state;
  const report = useLatestRef({ onSelectionChange, onExpandedChange });
  useEffect(() => report.current.onSelectionChange?.(model.tickedIds(tree, ticks)), [tree, ticks, report]);
  useEffect(() => report.current.onExpandedChange?.(model.openIds(tree, expansion)), [tree, expansion, report]);

  const check = useCallback((id: string) => setHeld(now => model.tickToggled(now, id)), []);
  const expand = useCallback((id: string) => setHeld(now => model.expansionToggled(now, id)), []);

  const shownExpansion = searchExpansion ?? expansion;
  const rows = useMemo(() => visibleRows(tree, shownExpansion, search), [tree, shownExpansion, search]);

  return (
    <ThemeProvider theme={withoutAnimations}>
      <TreeRows
        listRef={list}
        tree={tree}
        ticks={ticks}
        expansion={shownExpansion}
        rows={rows}
        RowComponent={RowComponent}
        check={check}
        expand={expand}
        listProps={listProps}
      />
    </ThemeProvider>
  );
};

// One press may change every check box in view: each would animate on its own.
const withoutAnimations = { ...customThemePaper, animation: { ...customThemePaper.animation, scale: 0 } };
