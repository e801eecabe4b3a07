// Everything a tree list holds between two drawings: its nodes, ticks, open branches and search. Each step gives a new record.
import { allClosed, allOpen, type Expansion, openedForSearch, openPositions, revealed, toggled } from './expansion';
import { movedTicks, noTicks, type Ticks, tickedPositions, withTicked } from './ticks';
import { indexTree, positionsOf, type TreeIndex, type TreeNode } from './treeIndex';
import { searchTree, type TreeSearch, visibleLeaves } from './treeSearch';

export type NodeId = string | number;

export type TreeModel<Node> = {
  source: readonly Node[];
  tree: TreeIndex<Node>;
  ticks: Ticks;
  expansion: Expansion;
  search?: TreeSearch;
  /** What stands open during a search; what stood open before it comes back afterwards. */
  searchExpansion?: Expansion;
};

export const openTree = <Node extends TreeNode<Node>>(
  source: readonly Node[],
  tickedIds: readonly NodeId[] = [],
  openIds: readonly NodeId[] = [],
): TreeModel<Node> => {
  const tree = indexTree(source);
  return {
    source,
    tree,
    ticks: withTicked(tree, noTicks(tree), positionsOf(tree, tickedIds), true),
    expansion: revealed(tree, allClosed(tree), positionsOf(tree, openIds)),
  };
};

export const searched = <Node>(model: TreeModel<Node>, text: string): TreeModel<Node> => {
  if (text.toLowerCase() === (model.search?.text ?? '')) return model;
  const search = searchTree(model.tree, text, model.search);
  return { ...model, search, searchExpansion: search && openedForSearch(model.tree, model.expansion, search) };
};

/** New nodes for the same list: ticks, open branches and the search stay with the ids that are still there. */
export const withNodes = <Node extends TreeNode<Node>>(
  model: TreeModel<Node>,
  source: readonly Node[],
): TreeModel<Node> => {
  const tree = indexTree(source);
  const expansion = allClosed(tree);
  for (const at of positionsOf(tree, openIds(model.tree, model.expansion))) expansion[at] = 1;
  const fresh = { source, tree, ticks: movedTicks(model.tree, model.ticks, tree), expansion };
  return searched(fresh, model.search?.text ?? '');
};

const tickedAt = <Node>(model: TreeModel<Node>, positions: readonly number[], isTicked: boolean): TreeModel<Node> => {
  const ticks = withTicked(model.tree, model.ticks, positions, isTicked);
  return ticks === model.ticks ? model : { ...model, ticks };
};

export const ticked = <Node>(model: TreeModel<Node>, ids: readonly NodeId[], isTicked: boolean): TreeModel<Node> =>
  tickedAt(model, positionsOf(model.tree, ids), isTicked);

/** A partly ticked node becomes ticked. */
export const tickToggled = <Node>(model: TreeModel<Node>, id: NodeId): TreeModel<Node> => {
  const [at = -1] = positionsOf(model.tree, [id]);
  return at === -1 ? model : tickedAt(model, [at], model.ticks[at] !== model.tree.leafCounts[at]);
};

export const visibleTicked = <Node>(model: TreeModel<Node>, isTicked: boolean): TreeModel<Node> =>
  tickedAt(model, visibleLeaves(model.tree, model.search), isTicked);

const withExpansion = <Node>(model: TreeModel<Node>, change: (expansion: Expansion) => Expansion): TreeModel<Node> =>
  model.searchExpansion
    ? { ...model, searchExpansion: change(model.searchExpansion) }
    : { ...model, expansion: change(model.expansion) };

export const expansionToggled = <Node>(model: TreeModel<Node>, id: NodeId): TreeModel<Node> =>
  withExpansion(model, expansion => positionsOf(model.tree, [id]).reduce(toggled, expansion));

export const allExpanded = <Node>(model: TreeModel<Node>): TreeModel<Node> => {
  const expansion = allOpen(model.tree);
  return { ...model, expansion, searchExpansion: model.search && expansion };
};

export const allCollapsed = <Node>(model: TreeModel<Node>): TreeModel<Node> =>
  withExpansion(model, () => allClosed(model.tree));

export const expanded = <Node>(model: TreeModel<Node>, ids: readonly NodeId[]): TreeModel<Node> =>
  withExpansion(model, expansion => revealed(model.tree, expansion, positionsOf(model.tree, ids)));

const idsAt = (tree: TreeIndex<{ id: string }>, positions: readonly number[]): string[] =>
  positions.map(at => tree.nodes[at]!.id);

/** Ids of all fully ticked nodes, parents included. */
export const tickedIds = (tree: TreeIndex<{ id: string }>, ticks: Ticks): string[] =>
  idsAt(tree, tickedPositions(tree, ticks));
export const openIds = (tree: TreeIndex<{ id: string }>, expansion: Expansion): string[] =>
  idsAt(tree, openPositions(tree, expansion));
