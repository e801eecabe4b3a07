import { createDrawerNavigator } from '@react-navigation/drawer';
import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { memo } from 'react';
import { isTablet } from '@/components/theme/metrics';
import { useDrawerState } from '@/core/drawerState';
import { ActivityLogsStackScreen } from '@/features/activity-logs/navigation';
import { AlarmsStackScreen } from '@/features/alarms/navigation';
import { DashboardListStackScreen, DashboardStackScreen } from '@/features/dashboard/navigation';
import { DeviceStackScreen } from '@/features/device/asset-list/navigation';
import { PowertrainsScreenStackScreen } from '@/features/device/powertrain/navigation';
import { OrgSettingsGroupListStackScreen, OrgSettingsStackScreen } from '@/features/org-settings/navigation';
import { WorkflowStackScreen } from '@/features/workflow/va/screens/navigation';

const Drawer = createDrawerNavigator<ParamListBase>();
const drawerWidth = 320;

export const DrawerStackScreen = memo((_props: Pick<StackScreenProps<ParamListBase>, 'navigation'>) => {
  const { isDrawerOpen } = useDrawerState(state => ({ isDrawerOpen: state.isDrawerOpen }));
  return (
    <Drawer.Navigator
      initialRouteName="DeviceStack"
      backBehavior="initialRoute"
      screenOptions={{
        headerShown: false,
        drawerType: isTablet ? 'permanent' : 'front',
        drawerStyle: { width: isTablet && !isDrawerOpen ? 0 : drawerWidth },
      }}
    >
      <Drawer.Screen name="DeviceStack" component={DeviceStackScreen} />
      <Drawer.Screen name="PowertrainsStack" component={PowertrainsScreenStackScreen} />
      <Drawer.Screen name="DashboardStack" component={DashboardStackScreen} />
      <Drawer.Screen name="DashboardListStack" component={DashboardListStackScreen} />
      <Drawer.Screen name="AlarmsStack" component={AlarmsStackScreen} initialParams={{}} />
      <Drawer.Screen name="WorkflowStack" component={WorkflowStackScreen} />
      <Drawer.Screen name="ActivityLogsStack" component={ActivityLogsStackScreen} />
      <Drawer.Screen name="OrgSettingsStack" component={OrgSettingsStackScreen} />
      <Drawer.Screen name="OrgSettingsGroupsStack" component={OrgSettingsGroupListStackScreen} />
    </Drawer.Navigator>
  );
});
