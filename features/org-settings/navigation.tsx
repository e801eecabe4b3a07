import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { OrgSettingsGroupsRoutes, OrgSettingsRoutes } from './routes';

const Stack = createStackNavigator<OrgSettingsRoutes>();
const UsersList = onDemand(async () => (await import('./users/screens/UsersList')).UsersList);
const InviteUser = onDemand(async () => (await import('./invitations/screens/InviteUser')).InviteUser);
const AssetGroupList = onDemand(
  async () => (await import('./groupsWithoutUsers/screens/AssetGroupList')).AssetGroupList,
);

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
