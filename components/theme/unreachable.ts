import { Platform, type ViewProps, type ViewStyle } from 'react-native';

// For what stays mounted out of sight: no screen reader reads it, and in a browser no Tab key finds it.
export const unreachable: ViewProps & { style: ViewStyle } = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  style: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : {},
};
