import { globalNavigationRef } from '@/core/navigationRef';

/** Opens a stack of the drawer, or one of its screens with fresh parameters. */
export const goTo = (stack: string, screen?: string, params?: object) =>
  globalNavigationRef.navigate(stack, screen ? { screen, params, merge: false } : undefined);
