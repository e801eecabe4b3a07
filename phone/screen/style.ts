// Hands a view's style to the layout engine, which phones use as well.
import { Display, Edge, Gutter, Wrap, type Node, type Yoga } from 'yoga-layout/load';
import type { Props } from './views';

type Length = number | 'auto' | `${number}%`;
type SetLength = (edge: Edge, length: Length) => void;

const edges: Record<string, Edge> = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Inline: Edge.Horizontal,
  Block: Edge.Vertical,
  Start: Edge.Start,
  End: Edge.End,
  InlineStart: Edge.Start,
  InlineEnd: Edge.End,
  BlockStart: Edge.Top,
  BlockEnd: Edge.Bottom,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
};
const gutters = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };

const lengthOf = (value: unknown): Length | undefined =>
  typeof value === 'number' || value === 'auto' || (typeof value === 'string' && /^-?[\d.]+%$/.test(value))
    ? (value as Length)
    : undefined;
const withLength = (value: unknown, set: (length: Length) => void) => {
  const length = lengthOf(value);
  if (length !== undefined) set(length);
};

/** Words of a style, each with the engine's name for its group. */
const words = {
  position: ['POSITION_TYPE', 'setPositionType'],
  flexDirection: ['FLEX_DIRECTION', 'setFlexDirection'],
  justifyContent: ['JUSTIFY', 'setJustifyContent'],
  alignItems: ['ALIGN', 'setAlignItems'],
  alignSelf: ['ALIGN', 'setAlignSelf'],
  alignContent: ['ALIGN', 'setAlignContent'],
  overflow: ['OVERFLOW', 'setOverflow'],
} as const;
const wraps: Record<string, Wrap> = { nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse };

const applyWords = (yoga: Yoga, node: Node, props: Props) => {
  for (const [name, [group, setter]] of Object.entries(words)) {
    const constant = `${group}_${String(props[name]).replace(/-/g, '_').toUpperCase()}`;
    const value = (yoga as unknown as Record<string, number>)[constant];
    if (value !== undefined) (node[setter] as (value: number) => void)(value);
  }
  const wrap = wraps[String(props.flexWrap)];
  if (wrap !== undefined) node.setFlexWrap(wrap);
  if (props.display === 'none') node.setDisplay(Display.None);
  if (props.display === 'contents') node.setDisplay(Display.Contents);
};

const applySizes = (node: Node, props: Props) => {
  for (const name of ['Flex', 'FlexGrow', 'FlexShrink'] as const) {
    const value = props[`f${name.slice(1)}`];
    if (typeof value === 'number') node[`set${name}`](value);
  }
  withLength(props.flexBasis, length => node.setFlexBasis(length));
  const [wide = 0, high = 1] = String(props.aspectRatio ?? '')
    .split('/')
    .map(Number);
  if (wide / high > 0) node.setAspectRatio(wide / high);
  for (const name of ['Width', 'Height'] as const) {
    withLength(props[name.toLowerCase()], length => node[`set${name}`](length));
    withLength(props[`min${name}`], length => length !== 'auto' && node[`setMin${name}`](length));
    withLength(props[`max${name}`], length => length !== 'auto' && node[`setMax${name}`](length));
  }
};

const applyEdges = (node: Node, props: Props) => {
  const set = (value: unknown, setter: SetLength, edge: Edge) => withLength(value, length => setter(edge, length));
  const [margin, padding, position] = [node.setMargin, node.setPadding, node.setPosition].map(setter =>
    (setter as SetLength).bind(node),
  ) as [SetLength, SetLength, SetLength];
  for (const [name, edge] of Object.entries(edges)) {
    set(props[`margin${name}`], margin, edge);
    set(props[`padding${name}`], padding, edge);
    set(props[`inset${name}`], position, edge);
    const border = props[`border${name}Width`];
    if (typeof border === 'number') node.setBorder(edge, border);
  }
  for (const side of ['Left', 'Right', 'Top', 'Bottom', 'Start', 'End'])
    set(props[side.toLowerCase()], position, edges[side]!);
  for (const [name, gutter] of Object.entries(gutters))
    withLength(props[name], length => length !== 'auto' && node.setGap(gutter, length));
};

export const applyStyle = (yoga: Yoga, node: Node, props: Props): void => {
  applyWords(yoga, node, props);
  applySizes(node, props);
  applyEdges(node, props);
};
