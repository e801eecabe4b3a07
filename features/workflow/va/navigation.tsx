// The entry into analysis. The drawer shows this stack, and the root stack has a second one for visits from elsewhere.
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { WorkflowRoutes } from './routes';

const Stack = createStackNavigator<WorkflowRoutes>();

const WorkflowSelectionScreen = onDemand(
  async () => (await import('./entry/WorkflowSelectionScreen')).WorkflowSelectionScreen,
);
const VAStackScreen = onDemand(async () => (await import('./entry/VAStackScreen')).VAStackScreen);

/** A new key opens another analysis, also where one is open. */
const idOfVisit = ({ params }: { params?: WorkflowRoutes['VAStackScreen'] }) => params?.key?.toString();

export const WorkflowStackScreen = () => (
  <Stack.Navigator screenOptions={{ ...slidingStack, gestureEnabled: false }}>
    <Stack.Screen name="WorkflowSelectionScreen" component={WorkflowSelectionScreen} />
    <Stack.Screen name="VAStackScreen" component={VAStackScreen} getId={idOfVisit} />
  </Stack.Navigator>
);
