import { emptyStack } from '@/components/screen-state/emptyStack';

export const ActivityLogsStackScreen = emptyStack({ title: 'Activity Logs', routes: ['ActivityLogsScreen'] });
