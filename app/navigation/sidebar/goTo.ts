import { DrawerActions } from '@react-navigation/native';
import { globalNavigationRef } from '@/core/navigationRef';
import type { DrawerRoutes } from '../routes';

type DrawerTarget = { [Stack in keyof DrawerRoutes]: [stack: Stack, target?: DrawerRoutes[Stack]] }[keyof DrawerRoutes];

/**
 * Opens a stack of the drawer, or one of its screens. A link may have led away from an editor there: the screen comes
 * back from below it, because a second one on top would share its state with the first.
 */
export const goTo = (...[stack, target]: DrawerTarget) => {
  const destination = [stack, target && { ...target, pop: true }] as DrawerTarget;
  globalNavigationRef.navigate(...destination);
  // By itself the drawer closes only when another stack comes up.
  globalNavigationRef.dispatch(DrawerActions.closeDrawer());
};
