import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

/** What the screens of everybody who is not signed in move with. */
export type AuthNavigation = StackNavigationProp<ParamListBase>;
