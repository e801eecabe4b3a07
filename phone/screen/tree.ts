// The tree of views as it stands: what React has drawn, what has moved past React, and what people did to it.
import type { Commit, DrawnNode, PropChange } from '../types';
import { isField, type Point, type Props, type View } from './views';

/** What a view keeps, whatever React draws anew. */
export interface ViewState {
  typed?: string;
  eventCount?: number;
  scrolled?: Point;
  /** What it has told last, by event. */
  told: Map<string, string>;
}

export const createTree = (isAndroid: boolean, layOut: (views: View[]) => void) => {
  let nodes = new Map<number, DrawnNode>();
  let top: number[] = [];
  let views: View[] = [];
  let byTag = new Map<number, View>();
  let isStale = false;
  const moved = new Map<number, Props>();
  const states = new Map<number, ViewState>();

  const stateOf = (tag: number): ViewState => {
    const state = states.get(tag) ?? { told: new Map() };
    states.set(tag, state);
    return state;
  };
  const build = (serial: number): View => {
    const [, tag, view, props, children] = nodes.get(serial)!;
    const { scrolled, typed } = states.get(tag) ?? {};
    const own: Props = { ...props, ...moved.get(tag) };
    // Only Android lifts views.
    if (!isAndroid) delete own.elevation;
    const built: View = { tag, view, props: own, children: children.map(build), ...(scrolled && { scrolled }) };
    if (isField(built)) built.typed = typed ?? own.text ?? '';
    byTag.set(tag, built);
    return built;
  };
  const update = () => {
    if (!isStale) return;
    isStale = false;
    byTag = new Map();
    views = top.map(build);
    layOut(views);
  };
  return {
    stateOf,
    touch: () => void (isStale = true),
    commit: (commit: Commit) => {
      if (commit.isFresh) nodes = new Map();
      for (const node of commit.nodes) nodes.set(node[0], node);
      top = commit.top;
    },
    move: ({ tag, props }: PropChange) => void moved.set(tag, { ...moved.get(tag), ...props }),
    tops: () => {
      update();
      return views;
    },
    all: () => {
      update();
      return byTag;
    },
  };
};
