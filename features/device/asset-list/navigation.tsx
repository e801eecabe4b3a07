import { emptyStack } from '@/components/screen-state/emptyStack';

export const DeviceStackScreen = emptyStack({ title: 'Assets', routes: ['DeviceList', 'NoOrgScreen'] });
