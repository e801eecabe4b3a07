import { emptyStack } from '@/components/screen-state/emptyStack';

export const LiveOscStackNavigator = emptyStack({ title: 'LIVE', routes: ['ScanDeviceOscScreen'], isMenu: false });
