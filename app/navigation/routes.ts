// Every screen of the app: each feature's own list, and the stacks that hold them.
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ViewerRoutes } from '@/components/kit/Viewers/routes';
import type { ActivityLogsRoutes } from '@/features/activity-logs/routes';
import type { AlarmsRoutes } from '@/features/alarms/routes';
import type { AuthRoutes } from '@/features/auth/routes';
import type { DashboardListRoutes, DashboardRoutes } from '@/features/dashboard/routes';
import type {
  BatteryReplaceRoutes,
  ProvisionDeviceRoutes,
  RebootDeviceRoutes,
} from '@/features/device/add-device/routes';
import type { AssetListRoutes } from '@/features/device/asset-list/routes';
import type { DeviceDetailsRoutes } from '@/features/device/device-details/routes';
import type { DeviceSettingsRoutes } from '@/features/device/device-settings/routes';
import type { LiveRoutes } from '@/features/device/live/routes';
import type { DevicePhotosRoutes } from '@/features/device/photos/routes';
import type { PowertrainsRoutes } from '@/features/device/powertrain/routes';
import type { GenAIRoutes } from '@/features/gen-ai-bot/routes';
import type { OrgSettingsGroupsRoutes, OrgSettingsRoutes } from '@/features/org-settings/routes';
import type { VAStackRoutes, WorkflowRoutes } from '@/features/workflow/va/routes';
import type { BLEDeviceListRoutes, BLEFrameworkTestRoutes } from '@/framework/ble/routes';
import type { WebviewParams } from '../layout/WebviewScreen';

export type DeviceStackRoutes = AssetListRoutes &
  DeviceDetailsRoutes &
  DeviceSettingsRoutes &
  DevicePhotosRoutes &
  PowertrainsRoutes;

export type DrawerRoutes = {
  DeviceStack: NavigatorScreenParams<DeviceStackRoutes> | undefined;
  PowertrainsStack: NavigatorScreenParams<PowertrainsRoutes> | undefined;
  DashboardStack: NavigatorScreenParams<DashboardRoutes> | undefined;
  DashboardListStack: NavigatorScreenParams<DashboardListRoutes> | undefined;
  AlarmsStack: NavigatorScreenParams<AlarmsRoutes> | undefined;
  WorkflowStack: NavigatorScreenParams<WorkflowRoutes> | undefined;
  ActivityLogsStack: NavigatorScreenParams<ActivityLogsRoutes> | undefined;
  OrgSettingsStack: NavigatorScreenParams<OrgSettingsRoutes> | undefined;
  OrgSettingsGroupsStack: NavigatorScreenParams<OrgSettingsGroupsRoutes> | undefined;
  GenAIStack: NavigatorScreenParams<GenAIRoutes> | undefined;
};

/** What lies beside the signed-in app, or over it. */
export type RootRoutes = {
  FeaturesLayout: NavigatorScreenParams<DrawerRoutes> | undefined;
  LiveOscStackNavigator: NavigatorScreenParams<LiveRoutes> | undefined;
  ProvisionDeviceStackNavigator: NavigatorScreenParams<ProvisionDeviceRoutes> | undefined;
  RebootDeviceStackNavigator: NavigatorScreenParams<RebootDeviceRoutes> | undefined;
  BLEBatteryReplaceStackNavigator: NavigatorScreenParams<BatteryReplaceRoutes> | undefined;
  BLEDeviceListScreen: NavigatorScreenParams<BLEDeviceListRoutes> | undefined;
  BLEFrameworkTestScreen: NavigatorScreenParams<BLEFrameworkTestRoutes> | undefined;
  GlobalWorkflowStack: NavigatorScreenParams<WorkflowRoutes> | undefined;
  WebviewScreen: WebviewParams;
};

type AllRoutes = RootRoutes &
  DrawerRoutes &
  DeviceStackRoutes &
  DashboardRoutes &
  DashboardListRoutes &
  AlarmsRoutes &
  WorkflowRoutes &
  VAStackRoutes &
  ActivityLogsRoutes &
  OrgSettingsRoutes &
  OrgSettingsGroupsRoutes &
  GenAIRoutes &
  ViewerRoutes &
  AuthRoutes &
  LiveRoutes &
  ProvisionDeviceRoutes &
  RebootDeviceRoutes &
  BatteryReplaceRoutes &
  BLEDeviceListRoutes &
  BLEFrameworkTestRoutes;

declare global {
  // The library reads the list of routes from this name.
  namespace ReactNavigation {
    interface RootParamList extends AllRoutes {}
  }
}
