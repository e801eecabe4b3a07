// A nested tree laid out flat, each node right before its descendants: every question about it becomes arithmetic.

export type TreeNode<Self> = { id: string; name: string; children?: readonly Self[] };

export type TreeIndex<Node> = {
  nodes: readonly Node[];
  /** For searching, in lower case. */
  names: readonly string[];
  levels: readonly number[];
  /** Position of the node above, -1 at the top. */
  parents: Int32Array;
  /** First position after a node's last descendant. */
  ends: Int32Array;
  /** How many childless nodes a node stands for; a childless node stands for itself. */
  leafCounts: Int32Array;
  positions: ReadonlyMap<string, number>;
};

const countNodes = <Node extends TreeNode<Node>>(nodes: readonly Node[]): number =>
  nodes.reduce((sum, node) => sum + 1 + (node.children ? countNodes(node.children) : 0), 0);

const layOut = <Node extends TreeNode<Node>>(roots: readonly Node[]): TreeIndex<Node> => {
  const size = countNodes(roots);
  const nodes: Node[] = [];
  const names: string[] = [];
  const levels: number[] = [];
  const parents = new Int32Array(size);
  const ends = new Int32Array(size);
  const leafCounts = new Int32Array(size);
  const positions = new Map<string, number>();

  const add = (node: Node, level: number, parent: number): number => {
    const at = nodes.length;
    nodes.push(node);
    names.push(node.name.toLowerCase());
    levels.push(level);
    parents[at] = parent;
    if (!positions.has(node.id)) positions.set(node.id, at);
    let leaves = 0;
    for (const child of node.children ?? []) leaves += add(child, level + 1, at);
    ends[at] = nodes.length;
    return (leafCounts[at] = leaves || 1);
  };
  for (const root of roots) add(root, 0, -1);
  return { nodes, names, levels, parents, ends, leafCounts, positions };
};

const laidOut = new WeakMap<object, TreeIndex<never>>();

/** A sheet that is opened again brings the same nodes: thousands of them are laid out once. */
export const indexTree = <Node extends TreeNode<Node>>(roots: readonly Node[]): TreeIndex<Node> => {
  const tree = laidOut.get(roots) ?? layOut(roots);
  laidOut.set(roots, tree as TreeIndex<never>);
  return tree;
};

export const isLeaf = (tree: TreeIndex<unknown>, at: number): boolean => tree.ends[at] === at + 1;

export const positionsOf = (tree: TreeIndex<unknown>, ids: readonly (string | number)[]): number[] =>
  ids.flatMap(id => tree.positions.get(String(id)) ?? []);
