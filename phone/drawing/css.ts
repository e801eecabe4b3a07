// Styles of native views as a browser writes them.
import { cuts, type Props, type View } from '../screen/views';

export const escapeHtml = (text: unknown): string =>
  String(text).replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

/** React Native hands colours over as 32 bits: alpha, red, green, blue. */
export const colourOf = (value: unknown): string | undefined => {
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined;
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(shift => (value >>> shift) & 255);
  return `rgba(${red},${green},${blue},${alpha! / 255})`;
};

const sides = [
  ['Top', 'Top'],
  ['Right', 'End'],
  ['Bottom', 'Bottom'],
  ['Left', 'Start'],
] as const;
type Side = (typeof sides)[number][0];

export const borderWidth = (props: Props, side: Side): number => {
  const [, logical] = sides.find(([name]) => name === side)!;
  return Number(props[`border${side}Width`] ?? props[`border${logical}Width`] ?? props.borderWidth ?? 0);
};
const borders = (props: Props) =>
  sides
    .filter(([side]) => borderWidth(props, side) > 0)
    .map(([side, logical]) => {
      const colour = colourOf(props[`border${side}Color`] ?? props[`border${logical}Color`] ?? props.borderColor);
      const { borderStyle: style = 'solid' } = props;
      return `border-${side.toLowerCase()}:${borderWidth(props, side)}px ${style} ${colour ?? 'black'}`;
    });

const corners = [
  ['TopLeft', 'TopStart'],
  ['TopRight', 'TopEnd'],
  ['BottomRight', 'BottomEnd'],
  ['BottomLeft', 'BottomStart'],
];
const inPixels = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value));
const radii = (props: Props) =>
  corners
    .map(names => names.map(name => props[`border${name}Radius`]).find(own => own !== undefined))
    .map(radius => inPixels(radius ?? props.borderRadius ?? 0))
    .join(' ');

/** The animation driver hands angles over as numbers: radians. */
const transformValue = (name: string, value: unknown) =>
  name.startsWith('translate')
    ? inPixels(value)
    : /^(rotate|skew)/.test(name) && typeof value === 'number'
      ? `${value}rad`
      : String(value);
const transformOf = ({ transform }: Props) =>
  (Array.isArray(transform) ? (transform as object[]) : [])
    .flatMap(step => Object.entries(step ?? {}) as [string, unknown][])
    .filter(([name]) => name !== 'matrix')
    .map(([name, value]) => `${name}(${transformValue(name, value)})`)
    .join(' ');

const ownLooks = /ProgressBar|ActivityIndicator/;
const switchLook = ({ on, value }: Props) => {
  const isOn = on ?? value;
  const thumb = isOn ? 'right 13px' : 'left 13px';
  return `background:radial-gradient(circle at ${thumb} center,white 9px,${isOn ? '#26a' : '#999'} 10px);border-radius:20px`;
};

/** Yoga measures from the parent's outer edge, a browser from within its border. */
const placeOf = ({ box, parent }: View) => {
  const { x = 0, y = 0, width = 0, height = 0 } = box ?? {};
  const scrolled = parent?.scrolled ?? { x: 0, y: 0 };
  const left = x - (parent ? borderWidth(parent.props, 'Left') : 0) - scrolled.x;
  const top = y - (parent ? borderWidth(parent.props, 'Top') : 0) - scrolled.y;
  return `left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
};

/** Android lifts what throws a shadow above all that lies beside it. */
const heightOf = ({ elevation, zIndex }: Props) =>
  Number(elevation) > 0 ? Number(elevation) * 1000 + (Number(zIndex) || 0) : zIndex;

/** As the renderer decides it: ViewShadowNode.cpp. */
const formsContext = (view: View): boolean => {
  const p = view.props as Record<string, unknown>;
  if (!/^(RCTView|RCTScrollContentView)$/.test(view.view)) return true;
  return (
    p.collapsable === false ||
    p.pointerEvents === 'none' ||
    p.pointerEvents === 'box-only' ||
    Boolean(p.nativeID) ||
    p.accessible === true ||
    (p.opacity !== undefined && p.opacity !== null && p.opacity !== 1) ||
    (Array.isArray(p.transform) && p.transform.length > 0) ||
    (p.zIndex !== undefined && p.zIndex !== null && p.position !== 'static') ||
    cuts(view) ||
    Boolean(p.shadowColor) ||
    p.accessibilityElementsHidden === true ||
    p.accessibilityViewIsModal === true ||
    (p.importantForAccessibility !== undefined && p.importantForAccessibility !== 'auto') ||
    p.removeClippedSubviews === true ||
    Number(p.elevation) > 0 ||
    Object.keys(p).some(key => /^on(Touch|Responder|Pointer|Click|MoveShould|StartShould)/.test(key) && p[key])
  );
};

export const cssOf = (view: View): string => {
  const { props } = view;
  const background = colourOf(props.backgroundColor);
  const height = heightOf(props);
  const hasShadow = Number(props.elevation) > 0 || Number(props.shadowOpacity) > 0;
  return [
    placeOf(view),
    `border-radius:${radii(props)}`,
    ...borders(props),
    background && `background:${background}`,
    typeof props.opacity === 'number' && `opacity:${props.opacity}`,
    // Nothing rises out of what is cut at its edges.
    cuts(view) && 'overflow:hidden',
    formsContext(view) && 'isolation:isolate',
    height != null && `z-index:${height}`,
    transformOf(props) && `transform:${transformOf(props)}`,
    hasShadow && 'box-shadow:0 1px 4px #0004',
    ownLooks.test(view.view) && 'background:#8884;border-radius:20px',
    view.view.endsWith('Switch') && switchLook(props),
  ]
    .filter(Boolean)
    .join(';');
};
