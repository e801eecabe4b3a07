import type { ParamListBase } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack';
import { AssetGroupList } from './groupsWithoutUsers/screens/AssetGroupList';
import { InviteUser } from './invitations/screens/InviteUser';
import { UsersList } from './users/screens/UsersList';

const Stack = createStackNavigator<ParamListBase>();
const screenOptions = { headerShown: false, cardStyle: { flex: 1 }, cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS };

export const OrgSettingsStackScreen = () => (
  <Stack.Navigator screenOptions={screenOptions}>
    <Stack.Screen name="UsersList" component={UsersList} initialParams={{}} />
    <Stack.Screen name="InviteUser" component={InviteUser} initialParams={{}} />
  </Stack.Navigator>
);

export const OrgSettingsGroupListStackScreen = () => (
  <Stack.Navigator screenOptions={screenOptions}>
    <Stack.Screen name="AssetGroupList" component={AssetGroupList} />
  </Stack.Navigator>
);
