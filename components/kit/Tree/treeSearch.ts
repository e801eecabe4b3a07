// A search leaves the nodes that match, everything below them, and the way up to the top.
import { isLeaf, type TreeIndex } from './treeIndex';

export type TreeSearch = {
  text: string;
  matches: readonly number[];
  isVisible: Uint8Array;
};

const matching = (tree: TreeIndex<unknown>, text: string, last: TreeSearch | undefined): number[] => {
  // A longer text can only match where the shorter one did.
  if (last && text.includes(last.text)) return last.matches.filter(at => tree.names[at]!.includes(text));
  const found: number[] = [];
  tree.names.forEach((name, at) => {
    if (name.includes(text)) found.push(at);
  });
  return found;
};

/** Nothing for an empty text: the whole tree shows. `last` is the search before this one, in the same tree. */
export const searchTree = (tree: TreeIndex<unknown>, searched: string, last?: TreeSearch): TreeSearch | undefined => {
  const text = searched.toLowerCase();
  if (text === '') return undefined;
  const matches = matching(tree, text, last);
  const isVisible = new Uint8Array(tree.nodes.length);
  let covered = 0;
  for (const at of matches) {
    for (let above = tree.parents[at]!; above !== -1 && !isVisible[above]; above = tree.parents[above]!)
      isVisible[above] = 1;
    if (at < covered) continue;
    covered = tree.ends[at]!;
    isVisible.fill(1, at, covered);
  }
  return { text, matches, isVisible };
};

export const visibleLeaves = (tree: TreeIndex<unknown>, search: TreeSearch | undefined): number[] => {
  const found: number[] = [];
  for (let at = 0; at < tree.nodes.length; at += 1) {
    if (isLeaf(tree, at) && (!search || search.isVisible[at])) found.push(at);
  }
  return found;
};
