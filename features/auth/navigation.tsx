import { emptyStack } from '@/components/screen-state/emptyStack';

export const AuthStackNavigator = emptyStack({ title: 'Sign in', routes: ['Login'], isMenu: false });
