import { emptyStack } from '@/components/screen-state/emptyStack';

export const PowertrainsScreenStackScreen = emptyStack({ title: 'Powertrains', routes: ['PowertrainsScreen'] });
