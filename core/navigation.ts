// Typed names and parameters of every screen. Each feature lists its own in its routes.ts,
// and the app joins them into one list (app/navigation/routes.ts), which the library knows by this name.
import type { NavigationProp, RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

export type AppRoutes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

/** What a screen, or a part of one, moves with. A misspelt screen or parameter doesn't compile. */
export type AppNavigation = NavigationProp<AppRoutes>;

/** The properties of a screen of this name. */
export interface ScreenProps<Name extends keyof AppRoutes> {
  navigation: StackNavigationProp<AppRoutes, Name>;
  route: RouteProp<AppRoutes, Name>;
}
