import { emptyStack } from '@/components/screen-state/emptyStack';

export const GenAIStackScreen = emptyStack({ title: 'GenAI Bot', routes: ['GenAIScreen'] });
