// Lays the native views out as React Native does.
import { Direction, Errata, loadYoga } from 'yoga-layout/load';
import type { PhoneFacts } from '../types';
import type { TextMeasure } from './measure';
import { makeNodes } from './nodes';
import type { View } from './views';

interface Step {
  translateX?: number;
  translateY?: number;
}
const moveOf = (transform: unknown) => {
  const steps = (Array.isArray(transform) ? transform : []) as (Step | null)[];
  const sum = (name: keyof Step) => steps.reduce((total, step) => total + (Number(step?.[name]) || 0), 0);
  return { x: sum('translateX'), y: sum('translateY') };
};

/** Gives the view and all inside their boxes on the screen. */
const place = (view: View, parent: View | undefined, left: number, top: number) => {
  const { left: x, top: y, width, height } = view.node!.getComputedLayout();
  const move = moveOf(view.props.transform);
  const box = { x, y, width, height, pageX: left + x + move.x, pageY: top + y + move.y };
  Object.assign(view, { parent, box });
  const { x: scrolledX, y: scrolledY } = view.scrolled ?? { x: 0, y: 0 };
  if (!view.spans && view.node!.getChildCount() > 0)
    for (const child of view.children) place(child, view, box.pageX - scrolledX, box.pageY - scrolledY);
};

/** Views get their `box`, `parent` and, with text, `spans`. */
export const makeLayout = async (phone: PhoneFacts, text: TextMeasure) => {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setPointScaleFactor(phone.screen.scale);
  config.setErrata(Errata.All);
  const makeNode = makeNodes(yoga, config, phone, text);
  return (views: View[]) => {
    const { width, height } = phone.screen;
    const root = yoga.Node.create(config);
    root.setWidth(width);
    root.setHeight(height);
    views.forEach((view, at) => root.insertChild(makeNode(view), at));
    root.calculateLayout(width, height, Direction.LTR);
    for (const view of views) place(view, undefined, 0, 0);
    root.freeRecursive();
  };
};
