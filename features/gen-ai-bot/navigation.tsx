import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { GenAIRoutes } from './routes';

const Stack = createStackNavigator<GenAIRoutes>();
const GenAIChatScreen = onDemand(async () => (await import('./screens/GenAIChatScreen')).GenAIChatScreen);
const PDFViewerScreen = onDemand(
  async () => (await import('@/components/kit/Viewers/PDFViewerScreen')).PDFViewerScreen,
);

export const GenAIStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="GenAIChatScreen" component={GenAIChatScreen} />
    <Stack.Screen name="PDFViewerScreen" component={PDFViewerScreen} />
  </Stack.Navigator>
);
