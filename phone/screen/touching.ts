// Which view lies where, and which of them a finger or an eye meets first.
import type { ScreenSize } from '../types';
import type { Screen } from './index';
import { fromAbove, paintsItself } from './layers';
import {
  cuts,
  isAway,
  isPage,
  isPicture,
  isPlaced,
  isWithin,
  pathOf,
  type PlacedView,
  type Point,
  type View,
} from './views';

type Test = (view: View) => boolean;

const holds = ({ box }: PlacedView, { x, y }: Point) =>
  x >= box.pageX && y >= box.pageY && x < box.pageX + box.width && y < box.pageY + box.height;

/** isMeant: what counts as met; isOpen: whose contents can be. */
const topmost = (
  views: View[],
  point: Point,
  isAndroid: boolean,
  isMeant: Test,
  isOpen: Test,
): PlacedView | undefined => {
  for (const view of fromAbove(views)) {
    if (!isPlaced(view) || isAway(view) || (view.props.opacity === 0 && !isAndroid)) continue;
    const isHere = holds(view, point);
    if (!isHere && cuts(view)) continue;
    const isClosed = view.spans || !paintsItself(view) || !isOpen(view);
    const inner = isClosed ? undefined : topmost(view.children, point, isAndroid, isMeant, isOpen);
    if (inner) return inner;
    if (isHere && isMeant(view)) return view;
  }
  return undefined;
};

const takesTouches: Test = ({ props }) => !['none', 'box-none'].includes(props.pointerEvents ?? '');
const letsTouchesIn: Test = ({ props }) => !['none', 'box-only'].includes(props.pointerEvents ?? '');

/** The view that a finger at this place touches. */
export const viewAt = ({ tops, phone }: Screen, point: Point) =>
  topmost(tops(), point, phone.isAndroid, takesTouches, letsTouchesIn);

const isOpaque: Test = view => pathOf(view).every(({ props }) => (props.opacity ?? 1) > 0.9);
const hides: Test = view =>
  ((view.props.backgroundColor ?? 0) >>> 24 > 200 || isPage(view) || isPicture(view)) && isOpaque(view);

/** Whether people see it, touches aside: nothing opaque lies above its middle. */
export const isSeen = ({ tops, phone }: Screen, view: View, point: Point) => {
  const isMet: Test = at => at === view || hides(at);
  const first = topmost(tops(), point, phone.isAndroid, isMet, ({ props }) => props.opacity !== 0);
  return first !== undefined && isWithin(first, view);
};

/** The middle of what can be seen of a view: its box, cut by whatever cuts it. */
export const visibleMiddle = (view: PlacedView, screen: ScreenSize): Point | undefined => {
  let [left, top, right, bottom] = [0, 0, screen.width, screen.height];
  for (const at of pathOf(view)) {
    if (isAway(at) || at.props.opacity === 0) return undefined;
    if (!isPlaced(at) || (at !== view && !cuts(at))) continue;
    left = Math.max(left, at.box.pageX);
    top = Math.max(top, at.box.pageY);
    right = Math.min(right, at.box.pageX + at.box.width);
    bottom = Math.min(bottom, at.box.pageY + at.box.height);
  }
  return right - left >= 1 && bottom - top >= 1 ? { x: (left + right) / 2, y: (top + bottom) / 2 } : undefined;
};
