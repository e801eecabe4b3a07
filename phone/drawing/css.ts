// Styles of native views as a browser writes them.
import { heightOf, paintsItself } from '../screen/layers';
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
/** iPhones colour only one that is on. */
const switchLook = (props: Props) => {
  const isOn = props.on ?? props.value;
  const [track, usual] = isOn
    ? [props.trackColorForTrue ?? props.onTintColor, '#34c759']
    : [props.trackColorForFalse, '#ddd'];
  const place = isOn ? 'calc(100% - 13px)' : '13px';
  const colours = `${colourOf(props.thumbTintColor) ?? 'white'} 10px,${colourOf(track) ?? usual} 11px`;
  return `background:radial-gradient(circle at ${place} 50%,${colours});border-radius:20px`;
};

/** Yoga measures from the parent's outer edge, a browser from within its border. */
const placeOf = ({ box, parent }: View) => {
  const { x = 0, y = 0, width = 0, height = 0 } = box ?? {};
  const scrolled = parent?.scrolled ?? { x: 0, y: 0 };
  const left = x - (parent ? borderWidth(parent.props, 'Left') : 0) - scrolled.x;
  const top = y - (parent ? borderWidth(parent.props, 'Top') : 0) - scrolled.y;
  return `left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
};

export const cssOf = (view: View): string => {
  const { props } = view;
  const background = colourOf(props.backgroundColor);
  const hasShadow = Number(props.elevation) > 0 || Number(props.shadowOpacity) > 0;
  return [
    placeOf(view),
    `border-radius:${radii(props)}`,
    ...borders(props),
    background && `background:${background}`,
    typeof props.opacity === 'number' && `opacity:${props.opacity}`,
    cuts(view) && 'overflow:hidden',
    paintsItself(view) && `isolation:isolate;z-index:${heightOf(view)}`,
    transformOf(props) && `transform:${transformOf(props)}`,
    hasShadow && 'box-shadow:0 1px 4px #0004',
    ownLooks.test(view.view) && 'background:#8884;border-radius:20px',
    view.view.endsWith('Switch') && switchLook(props),
  ]
    .filter(Boolean)
    .join(';');
};
