// Ticks of a tree: for each node, how many of the childless nodes below it are ticked. A parent follows from that.
import { isLeaf, positionsOf, type TreeIndex } from './treeIndex';

export type Ticks = Int32Array;
export type TickValue = boolean | 'indeterminate';

export const noTicks = (tree: TreeIndex<unknown>): Ticks => new Int32Array(tree.nodes.length);

export const tickValue = (tree: TreeIndex<unknown>, ticks: Ticks, at: number): TickValue =>
  ticks[at] === 0 ? false : ticks[at] === tree.leafCounts[at] || 'indeterminate';

/** Ticks or unticks nodes with all their descendants. Gives back the same ticks when nothing changes. */
export const withTicked = (
  tree: TreeIndex<unknown>,
  ticks: Ticks,
  positions: readonly number[],
  isTicked: boolean,
): Ticks => {
  let next = ticks;
  for (const at of positions) {
    const wanted = isTicked ? tree.leafCounts[at]! : 0;
    const change = wanted - next[at]!;
    if (change === 0) continue;
    if (next === ticks) next = ticks.slice();
    if (isTicked) next.set(tree.leafCounts.subarray(at, tree.ends[at]), at);
    else next.fill(0, at, tree.ends[at]);
    for (let above = tree.parents[at]!; above !== -1; above = tree.parents[above]!) next[above]! += change;
  }
  return next;
};

/** Fully ticked nodes, parents included, from the top down. Branches without a tick are stepped over. */
export const tickedPositions = (tree: TreeIndex<unknown>, ticks: Ticks): number[] => {
  const found: number[] = [];
  for (let at = 0; at < ticks.length;) {
    if (ticks[at] === 0) {
      at = tree.ends[at]!;
      continue;
    }
    if (ticks[at] === tree.leafCounts[at]) found.push(at);
    at += 1;
  }
  return found;
};

/** The ticks of an old tree on its successor: by id, so that a node that is new below a ticked parent starts unticked. */
export const movedTicks = <Node extends { id: string }>(
  from: TreeIndex<Node>,
  ticks: Ticks,
  to: TreeIndex<Node>,
): Ticks => {
  const leaves = tickedPositions(from, ticks).filter(at => isLeaf(from, at));
  const kept = positionsOf(
    to,
    leaves.map(at => from.nodes[at]!.id),
  );
  return withTicked(
    to,
    noTicks(to),
    kept.filter(at => isLeaf(to, at)),
    true,
  );
};
