// Which nodes stand open, and the rows that this leaves to draw.
import type { TreeIndex } from './treeIndex';
import type { TreeSearch } from './treeSearch';

export type Expansion = Uint8Array;

export const allClosed = (tree: TreeIndex<unknown>): Expansion => new Uint8Array(tree.nodes.length);
export const allOpen = (tree: TreeIndex<unknown>): Expansion => new Uint8Array(tree.nodes.length).fill(1);

export const toggled = (expansion: Expansion, at: number): Expansion => {
  const next = expansion.slice();
  next[at] = next[at] ? 0 : 1;
  return next;
};

/** Opens nodes together with everything above them, so that they come into view. */
export const revealed = (tree: TreeIndex<unknown>, expansion: Expansion, positions: readonly number[]): Expansion => {
  const next = expansion.slice();
  for (const at of positions) for (let open = at; open !== -1; open = tree.parents[open]!) next[open] = 1;
  return next;
};

/** While searching, whatever leads to a match is open. */
export const openedForSearch = (tree: TreeIndex<unknown>, expansion: Expansion, search: TreeSearch): Expansion =>
  revealed(
    tree,
    expansion,
    search.matches.flatMap(at => (tree.parents[at] === -1 ? [] : [tree.parents[at]!])),
  );

export const openPositions = (tree: TreeIndex<unknown>, expansion: Expansion): number[] => {
  const found: number[] = [];
  for (let at = 0; at < expansion.length; at += 1) if (expansion[at] && tree.ends[at]! > at + 1) found.push(at);
  return found;
};

export const visibleRows = (
  tree: TreeIndex<unknown>,
  expansion: Expansion,
  search: TreeSearch | undefined,
): number[] => {
  const rows: number[] = [];
  for (let at = 0; at < tree.nodes.length;) {
    const isShown = !search || search.isVisible[at] === 1;
    if (isShown) rows.push(at);
    at = isShown && expansion[at] ? at + 1 : tree.ends[at]!;
  }
  return rows;
};
