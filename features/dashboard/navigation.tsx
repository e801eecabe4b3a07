import { emptyStack } from '@/components/screen-state/emptyStack';

export const DashboardStackScreen = emptyStack({ title: 'Dashboard', routes: ['DashboardScreen'] });
export const DashboardListStackScreen = emptyStack({ title: 'Dashboards', routes: ['DashboardListScreen'] });
