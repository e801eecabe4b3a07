import { type ComponentType, memo, useCallback } from 'react';
import type { TickValue } from './ticks';

export type TreeRowProps<Node> = {
  node: Node;
  /** 0 at the top. */
  level: number;
  checkedValue: TickValue;
  isExpanded: boolean;
  /** Ticks or unticks the node with its descendants. */
  onCheck: () => void;
  onExpand: () => void;
};

type TreeCellProps<Node> = Omit<TreeRowProps<Node>, 'onCheck' | 'onExpand'> & {
  RowComponent: ComponentType<TreeRowProps<Node>>;
  check: (id: string) => void;
  expand: (id: string) => void;
  /** Another value draws the row again. */
  extraData: unknown;
};

const Cell = <Node extends { id: string }>({
  RowComponent,
  check,
  expand,
  extraData: _extraData,
  ...row
}: TreeCellProps<Node>) => {
  const { id } = row.node;
  const onCheck = useCallback(() => check(id), [check, id]);
  const onExpand = useCallback(() => expand(id), [expand, id]);
  return <RowComponent {...row} onCheck={onCheck} onExpand={onExpand} />;
};

/** A tick draws only the rows again whose own value it changes. */
export const TreeCell = memo(Cell) as typeof Cell;
