// In which order a phone paints views. What only arranges others leaves them to the view around it, among whose contents
// they rise and sink: a list's open menu lies above the next row, a dialog's shade above the tabs.
import { cuts, type Props, type View } from './views';

const isNamed = (value: unknown) => value != null && value !== '';
const isSet = (value: unknown) => value === true || (typeof value === 'number' && value !== 0);

/** What makes a view paint its contents by itself. */
const reasons: Record<string, (value: unknown) => boolean> = {
  collapsable: value => value === false,
  pointerEvents: value => value === 'none' || value === 'box-only',
  nativeID: isNamed,
  opacity: value => value != null && value !== 1,
  transform: value => Array.isArray(value) && value.length > 0,
  display: value => value === 'none',
  importantForAccessibility: value => isNamed(value) && value !== 'auto',
  accessible: isSet,
  accessibilityElementsHidden: isSet,
  accessibilityViewIsModal: isSet,
  removeClippedSubviews: isSet,
  shadowColor: isSet,
  elevation: isSet,
};
const touchEvent = /^on(Click|Touch|\w*(Pointer|Responder))/;
const onlyArranges = /^RCT(View|ScrollContentView)$/;

const zIndexOf = ({ zIndex, position }: Props) => (position === 'static' ? undefined : zIndex);

export const paintsItself = (view: View): boolean => {
  if (!onlyArranges.test(view.view) || cuts(view) || zIndexOf(view.props) != null) return true;
  return Object.entries(view.props).some(
    ([name, value]) => reasons[name]?.(value) || (value === true && touchEvent.test(name)),
  );
};

/** Android lifts what throws a shadow above all that lies beside it. */
export const heightOf = ({ props }: View): number =>
  (Number(props.elevation) || 0) * 1000 + (Number(zIndexOf(props)) || 0);

const layersOf = (views: View[]): View[] =>
  views.flatMap(view => (paintsItself(view) ? [view] : [view, ...layersOf(view.children)]));

/** The uppermost first. */
export const fromAbove = (views: View[]): View[] =>
  layersOf(views)
    .reverse()
    .sort((one, other) => heightOf(other) - heightOf(one));
