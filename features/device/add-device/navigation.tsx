import { emptyStack } from '@/components/screen-state/emptyStack';

export const ProvisionDeviceStackNavigator = emptyStack({
  title: 'Add sensor',
  routes: ['ScanDeviceProvScreen', 'DeviceOrientationScreen'],
  isMenu: false,
});
export const RebootDeviceStackNavigator = emptyStack({
  title: 'Reboot a Sensor',
  routes: ['RebootDeviceScreen'],
  isMenu: false,
});
export const BLEBatteryReplaceStackNavigator = emptyStack({
  title: 'Log Battery-Replacement',
  routes: ['BLEBatteryReplaceScreen'],
  isMenu: false,
});
