// Makes a layout node of each view, with the sizes that the system gives what no style sizes.
import { Edge, MeasureMode, PositionType, type Config, type Node, type Yoga } from 'yoga-layout/load';
import type { PhoneFacts, Side } from '../types';
import { lineHeightOf, type TextMeasure } from './measure';
import { spansOf } from './spans';
import { applyStyle } from './style';
import { isField, isText, shownIn, type Props, type TextStyle, type View } from './views';

/** Views whose contents are drawn, not laid out. */
const isLeaf = ({ view }: View) => /^(RNSVGSvgView|RNCWebView|.*ExpoImage|RCTImageView|AIRMap|RNMaps)/.test(view);
const ownSizes: Record<string, [number | undefined, number]> = {
  RCTSwitch: [51, 31],
  Switch: [51, 31],
  AndroidSwitch: [46, 27],
  AndroidProgressBar: [36, 36],
  ActivityIndicatorView: [20, 20],
  RCTActivityIndicatorView: [20, 20],
  RNCSlider: [undefined, 40],
};

const sides = { top: Edge.Top, right: Edge.Right, bottom: Edge.Bottom, left: Edge.Left };

/** What Android's theme gives fields that name no padding. */
const fieldPadding: [Edge, number, string[]][] = [
  [Edge.Left, 4, ['Left', 'Start', 'Horizontal']],
  [Edge.Right, 4, ['Right', 'End', 'Horizontal']],
  [Edge.Top, 10, ['Top', 'Vertical']],
  [Edge.Bottom, 11, ['Bottom', 'Vertical']],
];
const padField = (node: Node, props: Props) => {
  for (const [edge, size, names] of fieldPadding)
    if (['', ...names].every(name => props[`padding${name}`] === undefined)) node.setPadding(edge, size);
};

type Measure = (room: number) => { width: number; height: number };

export const makeNodes = (yoga: Yoga, config: Config, phone: PhoneFacts, text: TextMeasure) => {
  const { scale } = phone.screen;
  const toPixels = (points: number) => Math.ceil(points * scale) / scale;
  const measureBy = (node: Node, measure: Measure) =>
    node.setMeasureFunc((width, mode) => {
      const size = measure(mode === MeasureMode.Undefined ? Infinity : width);
      return { width: mode === MeasureMode.Exactly ? width : toPixels(size.width), height: size.height };
    });

  const fillField = (node: Node, view: View) => {
    const { props } = view;
    if (phone.isAndroid) padField(node, props);
    const isMultiline = props.multiline || view.view.includes('Multiline');
    const spans = [{ text: shownIn(view) || ' ', style: props as TextStyle }];
    view.spans = spans;
    measureBy(node, room => {
      const size = text.measure(spans, isMultiline ? room : Infinity, isMultiline ? props.numberOfLines : 1);
      return { width: Math.min(room, size.width), height: Math.max(size.height, lineHeightOf(props as TextStyle)) };
    });
  };
  const fillText = (node: Node, view: View) => {
    const spans = spansOf(view);
    view.spans = spans;
    measureBy(node, room => text.measure(spans, room, view.props.numberOfLines));
  };
  const padSafely = (node: Node, { edges, padding }: Props) => {
    for (const [side, edge] of Object.entries(sides) as [Side, Edge][])
      if ((edges as Record<string, string> | undefined)?.[side] !== 'off')
        node.setPadding(edge, phone.insets[side] + (Number(padding) || 0));
  };
  const coverScreen = (node: Node) => {
    node.setPositionType(PositionType.Absolute);
    node.setWidth(phone.screen.width);
    node.setHeight(phone.screen.height);
  };
  const takeOwnSize = (node: Node, { view, props }: View) => {
    const [width, height] = ownSizes[view] ?? [];
    if (props.width === undefined && width) node.setWidth(width);
    if (props.height === undefined && height) node.setHeight(height);
  };

  const makeNode = (view: View): Node => {
    const node = yoga.Node.create(config);
    view.node = node;
    applyStyle(yoga, node, view.props);
    if (view.view.endsWith('ModalHostView')) coverScreen(node);
    if (view.view === 'RNCSafeAreaView') padSafely(node, view.props);
    if (isText(view)) fillText(node, view);
    else if (isField(view)) fillField(node, view);
    else if (view.view in ownSizes) takeOwnSize(node, view);
    else if (!isLeaf(view)) view.children.forEach((child, at) => node.insertChild(makeNode(child), at));
    return node;
  };
  return makeNode;
};
