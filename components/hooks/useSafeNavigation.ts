import { type NavigationProp, NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import type { AppRoutes } from '@/core/navigation';

// The screen's navigation object, or null outside a navigator.
export const useSafeNavigation = (): NavigationProp<AppRoutes> | null =>
  (useContext(NavigationContext) as NavigationProp<AppRoutes> | undefined) ?? null;
