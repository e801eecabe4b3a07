// Browsers keep what lies beside the screen within reach of the Tab key and of readers of the screen.
import type { ViewStyle } from 'react-native';

/** Hides a drawer that is away once it has slid out, and shows it as soon as it comes. */
export const awayStyle = (isAway: boolean): ViewStyle =>
  ({ visibility: isAway ? 'hidden' : 'visible', transitionProperty: 'visibility', transitionDuration: '0.3s' }) as ViewStyle;
