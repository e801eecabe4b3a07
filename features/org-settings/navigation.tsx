import { createStackNavigator } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import { AssetGroupList } from './groupsWithoutUsers/screens/AssetGroupList';
import { InviteUser } from './invitations/screens/InviteUser';
import type { OrgSettingsGroupsRoutes, OrgSettingsRoutes } from './routes';
import { UsersList } from './users/screens/UsersList';

const Stack = createStackNavigator<OrgSettingsRoutes>();
const GroupsStack = createStackNavigator<OrgSettingsGroupsRoutes>();

export const OrgSettingsStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="UsersList" component={UsersList} initialParams={{}} />
    <Stack.Screen name="InviteUser" component={InviteUser} />
  </Stack.Navigator>
);

export const OrgSettingsGroupListStackScreen = () => (
  <GroupsStack.Navigator screenOptions={slidingStack}>
    <GroupsStack.Screen name="AssetGroupList" component={AssetGroupList} />
  </GroupsStack.Navigator>
);
