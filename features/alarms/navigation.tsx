import { emptyStack } from '@/components/screen-state/emptyStack';

export const AlarmsStackScreen = emptyStack({ title: 'Alarms', routes: ['AlarmsScreen'] });
