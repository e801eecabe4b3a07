// The signed-in app: every stack in one drawer, and what must run beside them.
import { createDrawerNavigator } from '@react-navigation/drawer';
import { memo } from 'react';
import { useIsGenAIFeatureEnabled } from '@/components/hooks/useIsGenAIFeatureEnabled';
import { SafeScreen } from '@/components/screen-state/SafeScreen';
import { isTablet } from '@/components/theme/metrics';
import { useDrawerState } from '@/core/drawerState';
import { ActivityLogsStackScreen } from '@/features/activity-logs/navigation';
import { AlarmsStackScreen } from '@/features/alarms/navigation';
import { DashboardListStackScreen, DashboardStackScreen } from '@/features/dashboard/navigation';
import { DeviceStackScreen } from './DeviceStackScreen';
import { PowertrainsScreenStackScreen } from '@/features/device/powertrain/navigation';
import { GenAIStackScreen } from '@/features/gen-ai-bot/navigation';
import { OrgSettingsGroupListStackScreen, OrgSettingsStackScreen } from '@/features/org-settings/navigation';
import { WorkflowStackScreen } from '@/features/workflow/va/navigation';
import { DrawerHandlers } from './DrawerHandlers';
import { drawerType, getDisabledSwipeToOpenDrawerOptions as swipeRule } from './drawer/swipeRule';
import { useDrawerStart } from './drawer/useDrawerStart';
import type { DrawerRoutes } from './routes';
import { SidebarScreen } from './sidebar/SidebarScreen';

const Drawer = createDrawerNavigator<DrawerRoutes>();
/**
 * The width of the open drawer on tablets, and on phones whether it is open or not.
 */
const drawerWidth = 320;

// The same element each time: the sidebar itself knows when it changes.
const sidebar = (
  <SafeScreen>
    <SidebarScreen />
  </SafeScreen>
);

/**
 * Going back from another stack leads to DeviceStack first, whatever was visited in between. The
 * navigator draws no headers of its own. GenAIStack exists only while its feature is on, so code
 * that navigates there has to ask for the feature first.
 */
const DrawerNavigator = () => {
  // The app's own drawer state decides the width, not the navigator's.
  const { isDrawerOpen } = useDrawerState(state => ({ isDrawerOpen: state.isDrawerOpen }));
  const isGenAIEnabled = useIsGenAIFeatureEnabled();
  // On a tablet a closed drawer shrinks to 0 and leaves the whole width to the screen. A phone
  // keeps 320 in both states, since there the width doesn't stand for open or closed.
  const drawerStyle = { width: isTablet && !isDrawerOpen ? 0 : drawerWidth, borderRightWidth: 0 };
  return (
    <Drawer.Navigator
      initialRouteName="DeviceStack"
      backBehavior="initialRoute"
      drawerContent={() => sidebar}
      screenOptions={{ headerShown: false, drawerType, drawerStyle }}
    >
      <Drawer.Screen name="DeviceStack" component={DeviceStackScreen} options={swipeRule} />
      <Drawer.Screen name="PowertrainsStack" component={PowertrainsScreenStackScreen} options={swipeRule} />
      <Drawer.Screen name="DashboardStack" component={DashboardStackScreen} />
      <Drawer.Screen name="DashboardListStack" component={DashboardListStackScreen} />
      <Drawer.Screen name="AlarmsStack" component={AlarmsStackScreen} initialParams={{}} options={swipeRule} />
      <Drawer.Screen name="WorkflowStack" component={WorkflowStackScreen} options={swipeRule} />
      <Drawer.Screen name="ActivityLogsStack" component={ActivityLogsStackScreen} />
      <Drawer.Screen name="OrgSettingsStack" component={OrgSettingsStackScreen} options={swipeRule} />
      <Drawer.Screen name="OrgSettingsGroupsStack" component={OrgSettingsGroupListStackScreen} />
      {isGenAIEnabled ? <Drawer.Screen name="GenAIStack" component={GenAIStackScreen} options={swipeRule} /> : null}
    </Drawer.Navigator>
  );
};

// Draws nothing, so that its many reasons to run again never redraw the screens.
const DrawerStart = () => {
  // Whatever this hook subscribes to draws only DrawerStart again, and that ends in null. Called
  // in DrawerNavigator, it would run the whole navigator each time.
  useDrawerStart();
  return null;
};

/**
 * It takes no props, so memo keeps it still when the router above is drawn again, for example
 * after a push has been published into its state. The handlers and DrawerStart stand beside the
 * navigator, not around it, so their own updates don't pass through the screens. Each has its own
 * SafeScreen, apart from the navigator and from each other.
 */
export const DrawerStackScreen = memo(() => (
  <>
    <SafeScreen isUnseen>
      <DrawerHandlers />
    </SafeScreen>
    <SafeScreen isUnseen>
      <DrawerStart />
    </SafeScreen>
    <DrawerNavigator />
  </>
));
