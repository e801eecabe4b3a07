// Lays the native views out with Yoga, as React Native does.
import Yoga from 'yoga-layout';

const enumOf = (prefix, value) => Yoga[`${prefix}_${String(value).replace(/-/g, '_').toUpperCase()}`];
const edges = {
  '': Yoga.EDGE_ALL,
  Horizontal: Yoga.EDGE_HORIZONTAL,
  Vertical: Yoga.EDGE_VERTICAL,
  Inline: Yoga.EDGE_HORIZONTAL,
  Block: Yoga.EDGE_VERTICAL,
  Start: Yoga.EDGE_START,
  End: Yoga.EDGE_END,
  InlineStart: Yoga.EDGE_START,
  InlineEnd: Yoga.EDGE_END,
  BlockStart: Yoga.EDGE_TOP,
  BlockEnd: Yoga.EDGE_BOTTOM,
  Left: Yoga.EDGE_LEFT,
  Right: Yoga.EDGE_RIGHT,
  Top: Yoga.EDGE_TOP,
  Bottom: Yoga.EDGE_BOTTOM,
};
const setLength = (node, name, value, ...edge) => {
  if (typeof value === 'number') node[name]?.(...edge, value);
  else if (value === 'auto') node[`${name}Auto`]?.(...edge);
  else if (typeof value === 'string' && value.endsWith('%')) node[`${name}Percent`]?.(...edge, parseFloat(value));
};
const applyStyle = (node, style) => {
  if (style.display === 'none') node.setDisplay(Yoga.DISPLAY_NONE);
  if (style.display === 'contents') node.setDisplay(Yoga.DISPLAY_CONTENTS);
  if (style.position) node.setPositionType(enumOf('POSITION_TYPE', style.position) ?? Yoga.POSITION_TYPE_RELATIVE);
  if (style.flexDirection) node.setFlexDirection(enumOf('FLEX_DIRECTION', style.flexDirection));
  if (style.flexWrap)
    node.setFlexWrap(style.flexWrap === 'nowrap' ? Yoga.WRAP_NO_WRAP : enumOf('WRAP', style.flexWrap));
  if (style.justifyContent) node.setJustifyContent(enumOf('JUSTIFY', style.justifyContent) ?? Yoga.JUSTIFY_FLEX_START);
  if (style.alignItems) node.setAlignItems(enumOf('ALIGN', style.alignItems) ?? Yoga.ALIGN_STRETCH);
  if (style.alignSelf) node.setAlignSelf(enumOf('ALIGN', style.alignSelf) ?? Yoga.ALIGN_AUTO);
  if (style.alignContent) node.setAlignContent(enumOf('ALIGN', style.alignContent) ?? Yoga.ALIGN_FLEX_START);
  if (style.overflow) node.setOverflow(enumOf('OVERFLOW', style.overflow) ?? Yoga.OVERFLOW_VISIBLE);
  for (const name of ['Flex', 'FlexGrow', 'FlexShrink']) {
    const value = style[name[0].toLowerCase() + name.slice(1)];
    if (typeof value === 'number') node[`set${name}`](value);
  }
  setLength(node, 'setFlexBasis', style.flexBasis);
  const [wide, high = 1] = String(style.aspectRatio ?? '')
    .split('/')
    .map(Number);
  if (wide / high > 0) node.setAspectRatio(wide / high);
  for (const name of ['Width', 'Height']) {
    setLength(node, `set${name}`, style[name.toLowerCase()]);
    setLength(node, `setMin${name}`, style[`min${name}`]);
    setLength(node, `setMax${name}`, style[`max${name}`]);
  }
  for (const [name, edge] of Object.entries(edges)) {
    setLength(node, 'setMargin', style[`margin${name}`], edge);
    setLength(node, 'setPadding', style[`padding${name}`], edge);
    if (typeof style[`border${name}Width`] === 'number') node.setBorder(edge, style[`border${name}Width`]);
    setLength(node, 'setPosition', style[`inset${name}`], edge);
  }
  for (const name of ['left', 'right', 'top', 'bottom', 'start', 'end'])
    setLength(node, 'setPosition', style[name], Yoga[`EDGE_${name.toUpperCase()}`]);
  for (const [name, gutter] of [
    ['gap', Yoga.GUTTER_ALL],
    ['rowGap', Yoga.GUTTER_ROW],
    ['columnGap', Yoga.GUTTER_COLUMN],
  ]) {
    if (typeof style[name] === 'number') node.setGap(gutter, style[name]);
    else if (typeof style[name] === 'string') node.setGapPercent(gutter, parseFloat(style[name]));
  }
};

export const isText = ({ view }) => /^RCT(Selectable)?Text$/.test(view);
export const isField = ({ view }) => /^(AndroidTextInput|RCT(Singleline|Multiline)TextInputView)$/.test(view);
export const isScroller = ({ view }) => view.endsWith('ScrollView');
const isModal = ({ view }) => view.endsWith('ModalHostView');
/** Views whose contents are drawn, not laid out. */
const isLeaf = ({ view }) => /^(RNSVGSvgView|RNCWebView|.*ExpoImage|RCTImageView|AIRMap|RNMaps)/.test(view);
/** What the system makes as large as it is when no style says so. */
const ownSizes = {
  RCTSwitch: [51, 31],
  Switch: [51, 31],
  AndroidSwitch: [46, 27],
  AndroidProgressBar: [36, 36],
  ActivityIndicatorView: [20, 20],
  RCTActivityIndicatorView: [20, 20],
  RNCSlider: [undefined, 40],
};

const textStyles = [
  'fontFamily',
  'fontSize',
  'lineHeight',
  'letterSpacing',
  'includeFontPadding',
  'textTransform',
  'fontWeight',
  'fontStyle',
  'color',
];
/** The pieces of a text, each with the style that it inherits. */
export const spansOf = ({ props, children }, inherited = {}) => {
  const style = { ...inherited };
  for (const name of textStyles) if (props[name] !== undefined && props[name] !== null) style[name] = props[name];
  return children.flatMap(child => {
    if (child.view === 'RCTRawText')
      return [{ style, text: style.textTransform === 'uppercase' ? child.props.text.toUpperCase() : child.props.text }];
    if (child.view.endsWith('Text')) return spansOf(child, style);
    return [{ width: Number(child.props.width) || 0, height: Number(child.props.height) || 0 }];
  });
};

/** What Android's theme gives fields that name no padding. */
const fieldPadding = { Left: 4, Right: 4, Top: 10, Bottom: 11 };
const padField = (node, props) => {
  for (const [side, size] of Object.entries(fieldPadding)) {
    const isSideways = side === 'Left' || side === 'Right';
    const names = [
      'padding',
      `padding${side}`,
      isSideways ? 'paddingHorizontal' : 'paddingVertical',
      { Left: 'paddingStart', Right: 'paddingEnd' }[side],
    ];
    if (names.every(name => props[name] === undefined)) node.setPadding(edges[side], size);
  }
};

/** Views are { tag, view, props, children }; each gets its `box`, `parent` and, with text, `spans`. */
export const createLayout = ({ phone, text }) => {
  const config = Yoga.Config.create();
  config.setPointScaleFactor(phone.screen.scale);
  config.setErrata(Yoga.ERRATA_ALL);

  const measureBy = (node, measure) =>
    node.setMeasureFunc((width, mode) => {
      const size = measure(mode === Yoga.MEASURE_MODE_UNDEFINED ? Infinity : width);
      return {
        width:
          mode === Yoga.MEASURE_MODE_EXACTLY ? width : Math.ceil(size.width * phone.screen.scale) / phone.screen.scale,
        height: size.height,
      };
    });
  const prepareField = (node, view) => {
    const { props } = view;
    if (phone.isAndroid) padField(node, props);
    const isMultiline = props.multiline || /Multiline/.test(view.view);
    view.spans = [{ text: view.typed || props.placeholder || ' ', style: props }];
    measureBy(node, room => {
      const size = text.measureText(view.spans, isMultiline ? room : Infinity, isMultiline ? props.numberOfLines : 1);
      return { width: Math.min(room, size.width), height: Math.max(size.height, text.lineOf(props)) };
    });
  };
  const makeNode = view => {
    const { props } = view;
    const node = Yoga.Node.createWithConfig(config);
    view.node = node;
    applyStyle(node, props);
    if (isModal(view)) {
      node.setPositionType(Yoga.POSITION_TYPE_ABSOLUTE);
      node.setWidth(phone.screen.width);
      node.setHeight(phone.screen.height);
    }
    if (view.view === 'RNCSafeAreaView')
      for (const side of ['top', 'right', 'bottom', 'left'])
        if ((props.edges?.[side] ?? 'additive') !== 'off')
          node.setPadding(Yoga[`EDGE_${side.toUpperCase()}`], phone.insets[side] + (Number(props.padding) || 0));
    if (isText(view)) {
      view.spans = spansOf(view);
      measureBy(node, room => text.measureText(view.spans, room, props.numberOfLines));
    } else if (isField(view)) prepareField(node, view);
    else if (ownSizes[view.view]) {
      const [width, height] = ownSizes[view.view];
      if (props.width === undefined && width) node.setWidth(width);
      if (props.height === undefined) node.setHeight(height);
    } else if (!isLeaf(view)) view.children.forEach((child, at) => node.insertChild(makeNode(child), at));
    return node;
  };

  const moveOf = transform =>
    [transform ?? []]
      .flat()
      .reduce(
        (move, step) => ({ x: move.x + (Number(step?.translateX) || 0), y: move.y + (Number(step?.translateY) || 0) }),
        { x: 0, y: 0 },
      );
  const place = (view, parent, left, top) => {
    const { left: x, top: y, width, height } = view.node.getComputedLayout();
    const move = moveOf(view.props.transform);
    view.parent = parent;
    view.box = { x, y, width, height, pageX: left + x + move.x, pageY: top + y + move.y };
    const { x: scrolledX = 0, y: scrolledY = 0 } = view.scrolled ?? {};
    if (!view.spans && view.node.getChildCount() > 0)
      for (const child of view.children) place(child, view, view.box.pageX - scrolledX, view.box.pageY - scrolledY);
  };

  return views => {
    const root = Yoga.Node.createWithConfig(config);
    root.setWidth(phone.screen.width);
    root.setHeight(phone.screen.height);
    views.forEach((view, at) => root.insertChild(makeNode(view), at));
    root.calculateLayout(phone.screen.width, phone.screen.height, Yoga.DIRECTION_LTR);
    for (const view of views) place(view, undefined, 0, 0);
    root.freeRecursive();
  };
};
