// The native views that the app has drawn.
import type { Node } from 'yoga-layout/load';
import type { Box } from '../types';

export interface Props {
  [name: string]: unknown;
  testID?: string;
  nativeID?: string;
  accessibilityLabel?: string;
  placeholder?: string;
  text?: string;
  display?: string;
  activityState?: number;
  overflow?: string;
  pointerEvents?: string;
  flexWrap?: string;
  aspectRatio?: number | string;
  textAlign?: string;
  borderStyle?: string;
  contentFit?: string;
  resizeMode?: string;
  strokeWidth?: number | string;
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  opacity?: number;
  zIndex?: number;
  elevation?: number;
  backgroundColor?: number;
  horizontal?: boolean;
  multiline?: boolean;
  numberOfLines?: number;
  maxLength?: number;
  editable?: boolean;
  secureTextEntry?: boolean;
}

export interface TextStyle {
  fontFamily?: string;
  fontSize?: number;
  lineHeight?: number;
  letterSpacing?: number;
  includeFontPadding?: boolean;
  textTransform?: string;
  color?: number;
}
/** A piece of text, or the room of a view between the words. */
export type Span = { text: string; style: TextStyle } | { text?: undefined; width: number; height: number };

export interface Point {
  x: number;
  y: number;
}

export interface View {
  tag: number;
  /** What native code calls its kind. */
  view: string;
  props: Props;
  children: View[];
  /** What stands in a field. */
  typed?: string;
  scrolled?: Point;
  // Known once it is laid out.
  node?: Node;
  parent?: View;
  box?: Box;
  spans?: Span[];
}
export type PlacedView = View & { box: Box };
export const isPlaced = (view: View | undefined): view is PlacedView => Boolean(view?.box);

type Kind = Pick<View, 'view'>;
export const isText = ({ view }: Kind) => /^RCT(Selectable)?Text$/.test(view);
export const isField = ({ view }: Kind) => /^(AndroidTextInput|RCT(Singleline|Multiline)TextInputView)$/.test(view);
export const isScroller = ({ view }: Kind) => view.endsWith('ScrollView');
export const isPicture = ({ view }: Kind) => /Image(View)?$/.test(view);
export const isPage = ({ view }: Kind) => view === 'RNCWebView';

/** What a field shows: passwords as dots. */
export const shownIn = ({ typed = '', props }: View): string =>
  (props.secureTextEntry ? typed.replace(/./gsu, '•') : typed) || props.placeholder || '';

/** Native code takes screens away that aren't the current one of their navigator. */
export const isAway = ({ props }: Pick<View, 'props'>) => props.display === 'none' || props.activityState === 0;

/** The view and all around it, from the inside out. */
export const pathOf = (view: View | undefined): View[] => (view ? [view, ...pathOf(view.parent)] : []);
export const isWithin = (view: View, ancestor: View) => pathOf(view).includes(ancestor);

/** Whether what reaches beyond its edges is cut off. */
export const cuts = (view: View) =>
  isScroller(view) || (view.props.overflow != null && view.props.overflow !== 'visible');
