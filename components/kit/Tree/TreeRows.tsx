import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentType, memo, type Ref, useMemo } from 'react';
import { VTFlashList, type VTFlashListProps } from '@/components/kit/VTFlashList/VTFlashList';
import type { Expansion } from './expansion';
import { TreeCell, type TreeRowProps } from './TreeCell';
import { type Ticks, tickValue } from './ticks';
import type { TreeIndex } from './treeIndex';

export type TreeListProps = Partial<Omit<VTFlashListProps<number>, 'data' | 'renderItem' | 'keyExtractor'>>;

type TreeRowsProps<Node> = {
  listRef: Ref<FlashListRef<number>>;
  tree: TreeIndex<Node>;
  ticks: Ticks;
  expansion: Expansion;
  rows: readonly number[];
  RowComponent: ComponentType<TreeRowProps<Node>>;
  check: (id: string) => void;
  expand: (id: string) => void;
  listProps?: TreeListProps;
};

// A search replaces all rows at once, so only a few are drawn beyond the visible ones.
const rowsAheadHeight = 100;

const Rows = <Node extends { id: string }>({
  listRef,
  tree,
  ticks,
  expansion,
  rows,
  RowComponent,
  check,
  expand,
  listProps,
}: TreeRowsProps<Node>) => {
  const ownExtraData: unknown = listProps?.extraData;
  const extraData = useMemo(() => [ticks, ownExtraData], [ticks, ownExtraData]);
  return (
    <VTFlashList<number>
      drawDistance={rowsAheadHeight}
      {...listProps}
      flatListRef={listRef}
      data={rows}
      extraData={extraData}
      keyExtractor={at => tree.nodes[at]?.id ?? String(at)}
      renderItem={({ item: at }) => {
        const node = tree.nodes[at];
        if (!node) return null;
        return (
          <TreeCell
            RowComponent={RowComponent}
            node={node}
            level={tree.levels[at]!}
            checkedValue={tickValue(tree, ticks, at)}
            isExpanded={expansion[at] === 1}
            check={check}
            expand={expand}
            extraData={ownExtraData}
          />
        );
      }}
    />
  );
};

const isSame = (a: object = {}, b: object = {}): boolean => {
  const entries = Object.entries(a);
  return (
    entries.length === Object.keys(b).length &&
    entries.every(([key, value]) => Object.is(value, (b as Record<string, unknown>)[key]))
  );
};

/**
 * Owners draw themselves again at each tick and pass equal settings in a new record: comparing the fields saves drawing
 * all rows.
 */
export const TreeRows = memo(
  Rows,
  ({ listProps: before, ...a }, { listProps: after, ...b }) => isSame(before, after) && isSame(a, b),
) as typeof Rows;
