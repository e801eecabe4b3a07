import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import { AssetGroupList } from './groupsWithoutUsers/screens/AssetGroupList';
import { InviteUser } from './invitations/screens/InviteUser';
import { UsersList } from './users/screens/UsersList';

const Stack = createStackNavigator<ParamListBase>();

export const OrgSettingsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="UsersList" component={UsersList} initialParams={{}} />
    <Stack.Screen name="InviteUser" component={InviteUser} initialParams={{}} />
  </Stack.Navigator>
);

export const OrgSettingsGroupListStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="AssetGroupList" component={AssetGroupList} />
  </Stack.Navigator>
);
