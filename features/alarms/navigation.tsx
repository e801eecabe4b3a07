import { createStackNavigator } from '@react-navigation/stack';
import { DeviceImagesScreen, PDFViewerScreen } from '@/components/component';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { AlarmsRoutes } from './routes';

const Stack = createStackNavigator<AlarmsRoutes>();

const AlarmsScreen = onDemand(async () => (await import('./list/screens/AlarmsScreen')).AlarmsScreen);
const AlarmsFilterScreen = onDemand(async () => (await import('./filters/AlarmsFilterScreen')).AlarmsFilterScreen);
const AlarmNotesScreen = onDemand(async () => (await import('./notes/AlarmNotesScreen')).AlarmNotesScreen);
const ExportHistoricalAlarmsScreen = onDemand(
  async () => (await import('./export/ExportHistoricalAlarmsScreen')).ExportHistoricalAlarmsScreen,
);

export const AlarmsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="AlarmsScreen" component={AlarmsScreen} initialParams={{}} />
    <Stack.Screen name="ExportHistoricalAlarmsScreen" component={ExportHistoricalAlarmsScreen} initialParams={{}} />
    <Stack.Screen name="AlarmsFilterScreen" component={AlarmsFilterScreen} initialParams={{}} />
    <Stack.Screen name="AlarmNotesScreen" component={AlarmNotesScreen} />
    <Stack.Screen name="DeviceImagesScreen" component={DeviceImagesScreen} initialParams={{}} />
    <Stack.Screen name="PDFViewerScreen" component={PDFViewerScreen} initialParams={{}} />
  </Stack.Navigator>
);
