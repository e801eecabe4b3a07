// Navigation for code that is not a screen; ready once the layout has mounted its container.
import { createNavigationContainerRef } from '@react-navigation/native';
import type { AppRoutes } from './navigation';

export const globalNavigationRef = createNavigationContainerRef<AppRoutes>();
