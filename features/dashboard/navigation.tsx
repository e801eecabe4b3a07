/*
 * Gives the dashboards two separate stacks, one for a single dashboard and one for the list, each
 * with one screen that is loaded on demand.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { DashboardListRoutes, DashboardRoutes } from './routes';
import { useDefaultDashboard } from './screens/useDefaultDashboard';

const Stack = createStackNavigator<DashboardRoutes>();
const ListStack = createStackNavigator<DashboardListRoutes>();

/**
 * The import sits inside the function, so the screen's module is not loaded along with the
 * navigation.
 */
const DashboardScreen = onDemand(async () => (await import('./screens/DashboardScreen')).DashboardScreen);
const DashboardListScreen = onDemand(async () => (await import('./screens/DashboardListScreen')).DashboardListScreen);

export const DashboardStackScreen = () => {
  // Called in the stack, not in the screen, so it runs even while the screen's module is still
  // loading.
  useDefaultDashboard();
  return (
    <Stack.Navigator screenOptions={slidingStack}>
      <Stack.Screen name="DashboardScreen" component={DashboardScreen} />
    </Stack.Navigator>
  );
};

export const DashboardListStackScreen = () => (
  <ListStack.Navigator screenOptions={slidingStack}>
    <ListStack.Screen name="DashboardListScreen" component={DashboardListScreen} />
  </ListStack.Navigator>
);
