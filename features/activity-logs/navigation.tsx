import type { ParamListBase } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import { ActivityLogsContainer } from './screens/ActivityLogsContainer';

const Stack = createStackNavigator<ParamListBase>();
const screenOptions = { headerShown: false, cardStyle: { flex: 1 }, cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS };

const ActivityLogs = ({ navigation }: StackScreenProps<ParamListBase>) => <ActivityLogsContainer navigation={navigation} />;

export const ActivityLogsStackScreen = () => (
  <Stack.Navigator screenOptions={screenOptions}>
    <Stack.Screen name="ActivityLogs" component={ActivityLogs} />
  </Stack.Navigator>
);
