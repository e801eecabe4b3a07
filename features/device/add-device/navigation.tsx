// The field jobs as stacks of their own: they lie beside the signed-in app and outlive a lost network.
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { BatteryReplaceRoutes, ProvisionDeviceRoutes, RebootDeviceRoutes } from './routes';

const ProvisionStack = createStackNavigator<ProvisionDeviceRoutes>();
const ScanDeviceProvContainer = onDemand(
  async () => (await import('./scanScreen/ScanDeviceProvContainer')).ScanDeviceProvContainer,
);
const DeviceOrientation = onDemand(async () => (await import('./orientation/DeviceOrientation')).DeviceOrientation);

export const ProvisionDeviceStackNavigator = () => (
  <ProvisionStack.Navigator screenOptions={slidingStack}>
    <ProvisionStack.Screen name="ScanDeviceProvScreen" component={ScanDeviceProvContainer} />
    <ProvisionStack.Screen name="DeviceOrientationScreen" component={DeviceOrientation} />
  </ProvisionStack.Navigator>
);

const RebootStack = createStackNavigator<RebootDeviceRoutes>();
const RebootDeviceScreen = onDemand(async () => (await import('./reboot/RebootDeviceScreen')).RebootDeviceScreen);

export const RebootDeviceStackNavigator = () => (
  <RebootStack.Navigator screenOptions={slidingStack}>
    <RebootStack.Screen name="RebootDeviceScreen" component={RebootDeviceScreen} />
  </RebootStack.Navigator>
);

const BatteryStack = createStackNavigator<BatteryReplaceRoutes>();
const BLEBatteryReplaceScreen = onDemand(
  async () => (await import('./battery/BLEBatteryReplaceScreen')).BLEBatteryReplaceScreen,
);

export const BLEBatteryReplaceStackNavigator = () => (
  <BatteryStack.Navigator screenOptions={slidingStack}>
    <BatteryStack.Screen name="BLEBatteryReplaceScreen" component={BLEBatteryReplaceScreen} />
  </BatteryStack.Navigator>
);
