import { DrawerActions } from '@react-navigation/native';
import { globalNavigationRef } from '@/core/navigationRef';

/** Opens a stack of the drawer, or one of its screens with fresh parameters. */
export const goTo = (stack: string, screen?: string, params?: object) => {
  globalNavigationRef.navigate(stack, screen ? { screen, params, merge: false } : undefined);
  // By itself the drawer closes only when another stack comes up.
  globalNavigationRef.dispatch(DrawerActions.closeDrawer());
};
