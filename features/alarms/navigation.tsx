/*
 * Builds the stack of alarm screens, from the list to its filters, notes, export and attachments.
 * The alarm screens themselves are imported on demand, while the two shared viewers are imported
 * directly and wrapped, so that they follow the organisation as the notes do. The routes type ties
 * each screen name to its params.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { DeviceImagesScreen } from '@/components/kit/Viewers/DeviceImagesScreen';
import { PDFViewerScreen } from '@/components/kit/Viewers/PDFViewerScreen';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ScreenProps } from '@/core/navigation';
import type { AlarmsRoutes } from './routes';

const Stack = createStackNavigator<AlarmsRoutes>();

/**
 * The import stands inside the function, so loading the navigator does not load the screen's
 * module. onDemand needs the component itself, hence the pick of the named export.
 */
const AlarmsScreen = onDemand(async () => (await import('./list/screens/AlarmsScreen')).AlarmsScreen);
const AlarmsFilterScreen = onDemand(async () => (await import('./filters/AlarmsFilterScreen')).AlarmsFilterScreen);
const AlarmNotesScreen = onDemand(async () => (await import('./notes/AlarmNotesScreen')).AlarmNotesScreen);
const ExportHistoricalAlarmsScreen = onDemand(
  async () => (await import('./export/ExportHistoricalAlarmsScreen')).ExportHistoricalAlarmsScreen,
);

// Pictures and documents of an alarm go with its organisation.
const AlarmImages = (screen: ScreenProps<'DeviceImagesScreen'>) => {
  useLeaveWithOrganisation(screen);
  return <DeviceImagesScreen {...screen} />;
};
/**
 * Defined once at module level: a component made inside the navigator's render would be a new type
 * each time, and the open viewer would be mounted afresh.
 */
const AlarmDocument = (screen: ScreenProps<'PDFViewerScreen'>) => {
  useLeaveWithOrganisation(screen);
  return <PDFViewerScreen {...screen} />;
};

/**
 * AlarmNotesScreen gets no initial params, since it reads the alarm's name and phase from
 * route.params and whoever opens it must pass them.
 */
export const AlarmsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="AlarmsScreen" component={AlarmsScreen} initialParams={{}} />
    <Stack.Screen name="ExportHistoricalAlarmsScreen" component={ExportHistoricalAlarmsScreen} initialParams={{}} />
    <Stack.Screen name="AlarmsFilterScreen" component={AlarmsFilterScreen} initialParams={{}} />
    <Stack.Screen name="AlarmNotesScreen" component={AlarmNotesScreen} />
    <Stack.Screen name="DeviceImagesScreen" component={AlarmImages} initialParams={{}} />
    <Stack.Screen name="PDFViewerScreen" component={AlarmDocument} initialParams={{}} />
  </Stack.Navigator>
);
