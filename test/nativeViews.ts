// Which views a phone really makes. The toolkit leaves out those that only arrange others, and moves their contents to
// the next one around: whoever becomes such a view, or stops being one, is taken out of the window for a moment.
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

const isMade = ({ type, props }: ReactTestInstance): boolean => {
  if (typeof type !== 'string') return false;
  if (type !== ('View' as string)) return true;
  const { opacity = 1, transform, overflow, backgroundColor } = StyleSheet.flatten(props.style) ?? {};
  return (
    props.collapsable === false ||
    props.accessible === true ||
    props.accessibilityElementsHidden === true ||
    props.accessibilityViewIsModal === true ||
    ['none', 'box-only'].includes(props.pointerEvents) ||
    !['auto', undefined].includes(props.importantForAccessibility) ||
    opacity !== 1 ||
    Boolean(props.testID ?? props.nativeID ?? transform ?? overflow ?? backgroundColor)
  );
};

export const countNativeViewsAround = ({ parent }: ReactTestInstance): number =>
  parent ? countNativeViewsAround(parent) + Number(isMade(parent)) : 0;
