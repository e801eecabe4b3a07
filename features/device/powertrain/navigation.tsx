import { createStackNavigator } from '@react-navigation/stack';
import { emptyScreen } from '@/components/screen-state/emptyStack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { PowertrainsRoutes } from './routes';

const Stack = createStackNavigator<PowertrainsRoutes>();

const PowertrainsScreen = onDemand(async () => (await import('./overview/PowertrainsScreen')).PowertrainsScreen);

export const CreatePowertrainContainer = emptyScreen('Powertrain');
export const SelectDeviceScreen = emptyScreen('Select Sensor');
export const SelectDatapointScreen = emptyScreen('Select Datapoint');

export const PowertrainsScreenStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="PowertrainsScreen" component={PowertrainsScreen} />
    <Stack.Screen name="CreatePowertrainContainer" component={CreatePowertrainContainer} />
    <Stack.Screen name="SelectDeviceScreen" component={SelectDeviceScreen} />
    <Stack.Screen name="SelectDatapointScreen" component={SelectDatapointScreen} />
  </Stack.Navigator>
);
