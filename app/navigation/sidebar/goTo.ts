import { DrawerActions } from '@react-navigation/native';
import { globalNavigationRef } from '@/core/navigationRef';
import type { DrawerRoutes } from '../routes';

type DrawerTarget = { [Stack in keyof DrawerRoutes]: [stack: Stack, target?: DrawerRoutes[Stack]] }[keyof DrawerRoutes];

/** Opens a stack of the drawer, or one of its screens. */
export const goTo = (...target: DrawerTarget) => {
  globalNavigationRef.navigate(...target);
  // By itself the drawer closes only when another stack comes up.
  globalNavigationRef.dispatch(DrawerActions.closeDrawer());
};
