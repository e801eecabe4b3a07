/*
 * Registers the live screens on one stack, typed by LiveRoutes, with each screen's module imported
 * through onDemand.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { LiveRoutes } from './routes';

const Stack = createStackNavigator<LiveRoutes>();
/**
 * The loader picks the named export out of the imported module, so renaming an export means
 * changing it here too.
 */
const ScanDeviceOscContainer = onDemand(
  async () => (await import('./connect/ScanDeviceOscContainer')).ScanDeviceOscContainer,
);
const OscilloscopeChartScreen = onDemand(
  async () => (await import('./chart/OscilloscopeChartScreen')).OscilloscopeChartScreen,
);
const SensorListScreen = onDemand(async () => (await import('./sensors/SensorListScreen')).SensorListScreen);

/**
 * The scan screen comes first and is therefore the initial route unless the caller names another.
 */
export const LiveOscStackNavigator = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="ScanDeviceOscScreen" component={ScanDeviceOscContainer} />
    <Stack.Screen name="OscilloscopeChartScreen" component={OscilloscopeChartScreen} />
    <Stack.Screen name="SensorListOscScreen" component={SensorListScreen} />
  </Stack.Navigator>
);
