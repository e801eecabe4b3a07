// Where the user is in the nested navigators.
import type { NavigationState, PartialState, Route } from '@react-navigation/native';
import { VTBugsnag } from '@/core/logging/bugsnag';

/**
 * `name` is the stack; `params` belong to the innermost screen; `routeScreens` lists the names
 * from the outermost route inwards.
 */
export type StackDetails = { name: string; params: Record<string, unknown> | null; routeScreens: string[] };

type AnyState = NavigationState | PartialState<NavigationState>;
type AnyRoute = Pick<Route<string>, 'name' | 'params'> & { state?: AnyState };
type ScreenParams = { screen?: string; params?: Record<string, unknown> };

const unknownStack = 'Unknown Stack';

/**
 * Index 1 with the names DeviceStack and AlarmsStack gives AlarmsStack. A partial state may lack
 * either part; then the route's own name counts.
 */
const stackName = (route: AnyRoute | undefined): string => {
  const { index, routeNames } = route?.state ?? {};
  return (index !== undefined && routeNames ? routeNames[index] : route?.name) || unknownStack;
};

const innermost = (start: AnyRoute | undefined) => {
  // Declared outside the try, so that after an error the names gathered so far are still returned.
  const routeScreens: string[] = [];
  try {
    let route = start;
    while (route) {
      routeScreens.push(route.name);
      const { index, routes } = route.state ?? {};
      // A route without a nested state is the innermost one. Leaving here keeps `route` set, for
      // its parameters are read below.
      if (index === undefined || !routes) break;
      route = routes[index] as AnyRoute | undefined;
    }
    // A screen that was asked for and isn't mounted yet stands in the parameters.
    const params = (route?.params ?? {}) as ScreenParams;
    // With { screen: 'AlarmDetails', params: { id: 7 } } the screen joins the path and { id: 7 }
    // is the answer. Only one such level is unpacked.
    if (!params.screen) return { params: params as Record<string, unknown>, routeScreens };
    routeScreens.push(params.screen);
    return { params: params.params ?? {}, routeScreens };
  } catch (error) {
    VTBugsnag.notify('Error while extracting innermost route params and screens:', error);
    return { params: {}, routeScreens };
  }
};

/**
 * Takes a function rather than a state, so that an error while reading is caught here too and ends
 * in the unknown stack.
 */
export const readStackDetails = (readState: () => AnyState | undefined): StackDetails => {
  try {
    const state = readState();
    const focused = state?.routes[state.index ?? 0] as AnyRoute | undefined;
    return { name: stackName(focused), ...innermost(focused) };
  } catch (error) {
    VTBugsnag.notify('Error while fetching current stack details:', error);
    return { name: unknownStack, params: {}, routeScreens: [] };
  }
};
