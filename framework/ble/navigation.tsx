import { emptyStack } from '@/components/screen-state/emptyStack';

export const BLEDeviceListScreen = emptyStack({ title: 'Sensors nearby', routes: ['BLEDeviceList'], isMenu: false });
export const BLEFrameworkTestScreen = emptyStack({
  title: 'Bluetooth test',
  routes: ['BLEFrameworkTest'],
  isMenu: false,
});
