import { type NavigationProp, NavigationContext, type ParamListBase } from '@react-navigation/native';
import { useContext } from 'react';

// The screen's navigation object, or null outside a navigator.
export const useSafeNavigation = (): NavigationProp<ParamListBase> | null =>
  (useContext(NavigationContext) as NavigationProp<ParamListBase> | undefined) ?? null;
