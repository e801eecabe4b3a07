import type { DrawerNavigationOptions } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';
import { analysisStack, isFullWidthScreen } from '@/app/navigation/fullWidthScreens';
import { isTablet } from '@/components/theme/metrics';

export const drawerType = isTablet ? 'permanent' : 'front';

/** Options of a drawer screen by the screen that is focused inside it. */
export const getDisabledSwipeToOpenDrawerOptions = ({
  route,
}: {
  route: RouteProp<Record<string, object | undefined>>;
}): DrawerNavigationOptions => {
  const focused = getFocusedRouteNameFromRoute(route) ?? '';
  const isFullWidth = focused === analysisStack || isFullWidthScreen(focused);
  return isFullWidth ? { swipeEnabled: false, drawerType: 'front' } : { swipeEnabled: true, drawerType };
};
