/*
 * Provides the stack navigator for activity logs, with a single screen. The screen's module comes
 * in through a dynamic import wrapped by onDemand, so importing this navigator does not pull it
 * in.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ActivityLogsRoutes } from './routes';

const Stack = createStackNavigator<ActivityLogsRoutes>();

const ActivityLogsContainer = onDemand(
  async () => (await import('./screens/ActivityLogsContainer')).ActivityLogsContainer,
);

export const ActivityLogsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="ActivityLogs" component={ActivityLogsContainer} />
  </Stack.Navigator>
);
