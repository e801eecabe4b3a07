import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import { ActivityLogsContainer } from './screens/ActivityLogsContainer';

const Stack = createStackNavigator<ParamListBase>();

const ActivityLogs = ({ navigation }: StackScreenProps<ParamListBase>) => (
  <ActivityLogsContainer navigation={navigation} />
);

export const ActivityLogsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="ActivityLogs" component={ActivityLogs} />
  </Stack.Navigator>
);
