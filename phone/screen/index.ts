// A phone's screen: takes what React draws, lays it out, and tells the app what its views learn from that.
import type { Box, Commit, PhoneFacts, PropChange } from '../types';
import { makeLayout } from './layout';
import { makeTextMeasure } from './measure';
import { makeTelling, type SendEvent } from './nativeEvents';
import { scrollableTo, scrollEvent } from './scrolling';
import { createTree, type ViewState } from './tree';
import { isPage, isPlaced, isScroller, type PlacedView, type Point } from './views';

const nowhere: Box = { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 };
/** Changes that come at once are laid out together. */
const gatheringMs = 8;

export const createScreen = async (phone: PhoneFacts, sendEvent: SendEvent, showPage: (view: PlacedView) => void) => {
  const text = makeTextMeasure(phone.isAndroid);
  const tree = createTree(phone.isAndroid, await makeLayout(phone, text));
  const tellOf = makeTelling(phone, tree.stateOf, sendEvent);
  let changedAt = Date.now();
  let timer: NodeJS.Timeout | undefined;

  const all = () => [...tree.all().values()].filter(isPlaced);
  const changed = () => {
    tree.touch();
    changedAt = Date.now();
    timer ??= setTimeout(() => {
      timer = undefined;
      all().forEach(settleView);
    }, gatheringMs);
  };
  /** undefined where it already lies there. */
  const scrollTo = (view: PlacedView, wanted: Partial<Point>) => {
    const next = scrollableTo(view, wanted);
    const { x, y } = view.scrolled ?? { x: 0, y: 0 };
    if (next.x === x && next.y === y) return undefined;
    tree.stateOf(view.tag).scrolled = next;
    changed();
    const event = scrollEvent(view, next);
    sendEvent(view.tag, 'topScroll', event);
    return event;
  };
  const settleView = (view: PlacedView) => {
    tellOf(view);
    if (isPage(view) && view.box.width > 0 && view.box.height > 0) showPage(view);
    // Contents may have shrunk.
    if (isScroller(view) && view.scrolled) scrollTo(view, view.scrolled);
  };
  const view = (tag: number) => tree.all().get(tag);
  return {
    phone,
    text,
    all,
    tops: tree.tops,
    view,
    scrollTo,
    stateOf: tree.stateOf,
    turned: changed,
    boxOf: (tag: number) => view(tag)?.box ?? nowhere,
    quietSince: () => changedAt,
    commit: (commit: Commit) => {
      tree.commit(commit);
      changed();
    },
    /** Styles that animations and `setNativeProps` change past React. */
    move: (changes: PropChange[]) => {
      changes.forEach(tree.move);
      changed();
    },
    change: (tag: number, state: Partial<ViewState>) => {
      Object.assign(tree.stateOf(tag), state);
      changed();
    },
  };
};

export type Screen = Awaited<ReturnType<typeof createScreen>>;
