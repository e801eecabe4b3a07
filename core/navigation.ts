// Typed names and parameters of every screen. Each feature lists its own in its routes.ts,
// and the app joins them into one list (app/navigation/routes.ts), which the library knows by this name.
import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

export type AppRoutes = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

interface WayThere {
  merge?: boolean;
  /** Comes back to a screen that lies below others, instead of putting a second one on top. */
  pop?: boolean;
}

/** A screen with its parameters, which may stay away where all of them are optional. */
export type Destination = {
  [Name in keyof AppRoutes]: undefined extends AppRoutes[Name]
    ? [screen: Name, params?: AppRoutes[Name], way?: WayThere]
    : [screen: Name, params: AppRoutes[Name], way?: WayThere];
}[keyof AppRoutes];

/** For what only opens screens. A misspelt screen or parameter doesn't compile. */
export interface OpensScreens {
  navigate(...destination: Destination): void;
}

/** What the parts of a screen move with. */
export interface AppNavigation extends OpensScreens {
  goBack(): void;
}

/** The properties of a screen of this name. */
export interface ScreenProps<Name extends keyof AppRoutes> {
  navigation: StackNavigationProp<AppRoutes, Name>;
  route: RouteProp<AppRoutes, Name>;
}
