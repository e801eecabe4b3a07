import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';

/** How the app's stacks show their screens: each brings its own header and slides in from the side. */
export const slidingStack: StackNavigationOptions = {
  headerShown: false,
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  // Without it a screen grows with its list, and the list draws every row.
  cardStyle: { flex: 1 },
};
