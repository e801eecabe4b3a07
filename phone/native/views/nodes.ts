// The views that React draws, each commit a tree of which only the new parts cross the wire.
import type { DrawnNode } from '../../types';
import { checkProps } from '../strictness';
import { ask, nextId, tell } from '../wire';
import type { Box } from '../../types';

type Props = Record<string, unknown>;
/** What all forms of one view share. */
interface Family {
  tag: number;
  view: string;
}

export class ViewNode {
  readonly serial = nextId();
  toldIn = -1;
  constructor(
    readonly family: Family,
    readonly props: Props,
    readonly children: ViewNode[],
  ) {
    // By this name worklets know native objects.
    Object.defineProperty(this, 'REANIMATED_MAGIC_KEY', { value: true });
  }
  get tag() {
    return this.family.tag;
  }
}

export const cloneNode = ({ family, props, children }: ViewNode, changed?: Props, given?: ViewNode[]): ViewNode => {
  checkProps(family.view, changed);
  return new ViewNode(family, changed ? { ...props, ...changed } : props, given ?? [...children]);
};

/** By tag: the tag of the view around it. React sends events up this way. */
const parents = new Map<number, number>();
export const parentOf = (tag: number): number | undefined => parents.get(tag);
export const pathOf = (tag: number | undefined): number[] => (tag === undefined ? [] : [tag, ...pathOf(parentOf(tag))]);

let epoch = 0;
let commits = 0;
/** Commits after which everything is told anew, so that the world can forget old views. */
const renewal = 300;

/** A view that hasn't changed keeps its node. */
const collectNew = (node: ViewNode, found: DrawnNode[]) => {
  if (node.toldIn === epoch) return;
  node.toldIn = epoch;
  for (const child of node.children) {
    parents.set(child.tag, node.tag);
    collectNew(child, found);
  }
  found.push([node.serial, node.tag, node.family.view, node.props, node.children.map(({ serial }) => serial)]);
};
export const commit = (_rootTag: number, children: ViewNode[]): void => {
  const isFresh = commits++ % renewal === 0;
  if (isFresh) epoch++;
  const nodes: DrawnNode[] = [];
  for (const child of children) collectNew(child, nodes);
  tell('commit', { isFresh, top: children.map(({ serial }) => serial), nodes });
};

export const boxOf = ({ tag }: { tag: number }): Box => ask('box', tag);
