import { createStackNavigator } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ActivityLogsRoutes } from './routes';
import { ActivityLogsContainer } from './screens/ActivityLogsContainer';

const Stack = createStackNavigator<ActivityLogsRoutes>();

export const ActivityLogsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="ActivityLogs" component={ActivityLogsContainer} />
  </Stack.Navigator>
);
