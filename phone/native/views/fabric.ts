// Draws React's views and measures them.
import { soon } from '../tasks';
import { contracts, idle, phone, provide } from '../engine';
import { modules } from '../modules';
import { checkProps } from '../strictness';
import { ask, tell } from '../wire';
import { currentPriority, instances, priorities, setHandler } from './events';
import { boxOf, cloneNode, commit, parentOf, pathOf, ViewNode } from './nodes';

type Props = Record<string, unknown>;
type Answer = (...numbers: number[]) => void;

/** As if nothing were transformed or scrolled. */
const layoutWithin = (node: ViewNode, outer: ViewNode) => {
  const { width, height } = boxOf(node);
  const path = pathOf(node.tag);
  const between = path.slice(0, path.indexOf(outer.tag)).map(tag => boxOf({ tag }));
  const sum = (side: 'x' | 'y') => between.reduce((total, box) => total + box[side], 0);
  return { left: sum('x'), top: sum('y'), width, height };
};
const measuring = {
  measure: (node: ViewNode, answer: Answer) => {
    const { x, y, width, height, pageX, pageY } = boxOf(node);
    answer(x, y, width, height, pageX, pageY);
  },
  measureInWindow: (node: ViewNode, answer: Answer) => {
    const { width, height, pageX, pageY } = boxOf(node);
    answer(pageX, pageY, width, height);
  },
  measureLayout: (node: ViewNode, outer: ViewNode, onError: () => void, answer: Answer) => {
    if (!pathOf(node.tag).includes(outer.tag)) return onError();
    const { left, top, width, height } = layoutWithin(node, outer);
    answer(left, top, width, height);
  },
  getBoundingClientRect: (node: ViewNode) => {
    const { width, height, pageX, pageY } = boxOf(node);
    return [pageX, pageY, width, height];
  },
};

provide('nativeFabricUIManager', {
  ...measuring,
  createNode: (tag: number, view: string, _rootTag: number, props: Props, instance: unknown) => {
    checkProps(view, props);
    instances.set(tag, instance);
    return new ViewNode({ tag, view }, { ...props }, []);
  },
  cloneNode: (node: ViewNode) => cloneNode(node),
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => cloneNode(node, undefined, [...children]),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) => cloneNode(node, props),
  /** Without children it is given the props in their place. */
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, first: ViewNode[] | Props, second?: Props) =>
    second === undefined ? cloneNode(node, first as Props, []) : cloneNode(node, second, [...(first as ViewNode[])]),
  appendChild: (parent: ViewNode, child: ViewNode) => {
    parent.children.push(child);
    return parent;
  },
  createChildSet: () => [],
  appendChildToSet: (children: ViewNode[], child: ViewNode) => void children.push(child),
  completeRoot: commit,
  registerEventHandler: setHandler,
  setIsJSResponder: idle,
  findNodeAtPoint: (_node: ViewNode, _x: number, _y: number, answer: (found: null) => void) => answer(null),
  getRelativeLayoutMetrics: layoutWithin,
  dispatchCommand: ({ tag }: ViewNode, command: string, args: unknown[]) => tell('command', { tag, command, args }),
  setNativeProps: ({ tag }: ViewNode, props: Props) => tell('props', [{ tag, props }]),
  sendAccessibilityEvent: idle,
  configureNextLayoutAnimation: (_config: object, done?: () => void) => done && soon(done),
  unstable_getCurrentEventPriority: currentPriority,
  unstable_DefaultEventPriority: priorities.default,
  unstable_DiscreteEventPriority: priorities.discrete,
  unstable_ContinuousEventPriority: priorities.continuous,
  unstable_IdleEventPriority: priorities.idle,
  findShadowNodeByTag_DEPRECATED: (tag: number) => new ViewNode({ tag, view: '' }, {}, []),
  compareDocumentPosition: () => 0,
});

const contains = 20;
const isContained = 10;
const follows = 4;
const sizeOf = (node: ViewNode) => [boxOf(node).width, boxOf(node).height];
modules.NativeDOMCxx = {
  ...measuring,
  isConnected: () => true,
  getParentNode: ({ tag }: ViewNode) => instances.get(parentOf(tag) ?? -1),
  /** Tells only which of the two holds the other. */
  compareDocumentPosition: ({ tag }: ViewNode, { tag: other }: ViewNode) => {
    if (pathOf(other).includes(tag)) return contains;
    return pathOf(tag).includes(other) ? isContained : follows;
  },
  getOffset: () => [null, 0, 0],
  getScrollPosition: ({ tag }: ViewNode) => ask('scrolled', tag),
  getScrollSize: sizeOf,
  getInnerSize: sizeOf,
};

modules.UIManager = {};
const viewConstants = { Commands: {}, NativeProps: {}, bubblingEventTypes: {}, directEventTypes: {} };
// iOS lists all of its views at once, Android answers for each.
provide('RN$LegacyInterop_UIManager_getConstants', () =>
  phone.isAndroid ? {} : Object.fromEntries(Object.keys(contracts.views).map(name => [name, viewConstants])),
);
provide('RN$LegacyInterop_UIManager_getDefaultEventTypes', () => ({ bubblingEventTypes: {}, directEventTypes: {} }));
provide('RN$LegacyInterop_UIManager_getConstantsForViewManager', (name: string) =>
  name === 'getConstants' ? null : viewConstants,
);
