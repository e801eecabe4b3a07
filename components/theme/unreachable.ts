import { Platform, type ViewProps, type ViewStyle } from 'react-native';

// For what stays mounted out of sight: no screen reader reads it, and in a browser no Tab key finds it.
export const unreachable: Omit<ViewProps, 'style'> & { style: ViewStyle } = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  style: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : {},
};

/** For what slides or folds away first: a browser waits that long before it hides it, and shows it again at once. */
export const unreachableOnceGone =
  Platform.OS === 'web' ? ({ transitionProperty: 'visibility', transitionDuration: '0.3s' } as ViewStyle) : {};
