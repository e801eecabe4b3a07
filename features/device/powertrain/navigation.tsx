/*
 * Sets up the stack of powertrain screens, wrapping each in onDemand around a dynamic import
 * instead of importing it statically. The stack starts at PowertrainsScreen, its first entry.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { PowertrainsRoutes } from './routes';

const Stack = createStackNavigator<PowertrainsRoutes>();

/**
 * Wrapped once at module level: a wrapper made during render would be a new component type each
 * time, and React would mount the screen afresh.
 */
const PowertrainsScreen = onDemand(async () => (await import('./overview/PowertrainsScreen')).PowertrainsScreen);

export const CreatePowertrainContainer = onDemand(
  async () => (await import('./screens/CreatePowertrainContainer')).CreatePowertrainContainer,
);
export const SelectDeviceScreen = onDemand(
  async () => (await import('./speedSource/SelectDeviceScreen')).SelectDeviceScreen,
);
export const SelectDatapointScreen = onDemand(
  async () => (await import('./speedSource/SelectDatapointScreen')).SelectDatapointScreen,
);

export const PowertrainsScreenStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="PowertrainsScreen" component={PowertrainsScreen} />
    <Stack.Screen name="CreatePowertrainContainer" component={CreatePowertrainContainer} />
    <Stack.Screen name="SelectDeviceScreen" component={SelectDeviceScreen} />
    <Stack.Screen name="SelectDatapointScreen" component={SelectDatapointScreen} />
  </Stack.Navigator>
);
