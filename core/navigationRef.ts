// Navigation for code that is not a screen; ready once the layout has mounted its container.
import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

export const globalNavigationRef = createNavigationContainerRef<ParamListBase>();
