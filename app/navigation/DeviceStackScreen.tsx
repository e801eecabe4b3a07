// The stack behind the drawer's "Assets".
import { createStackNavigator } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import { DeviceDetailsContainer } from '@/features/device/device-details/navigation';
import { DeviceSensorList, SensorSettingsContainer } from '@/features/device/device-settings/navigation';
import {
  CreatePowertrainContainer,
  SelectDatapointScreen,
  SelectDeviceScreen,
} from '@/features/device/powertrain/navigation';
import { DevicePhotoGallery } from '@/features/device/photos/navigation';
import { NoOrgContainer } from '@/features/organisation/views';
import { CreateGroupContainer } from '@/features/device/asset-list/navigation';
import { DeviceList } from '@/features/device/asset-list/navigation';
import type { DeviceStackRoutes } from './routes';

/**
 * Made once, outside the component: a new navigator in each render would be a new component type
 * to React, which would mount all its screens afresh and lose their state. The type ties the names
 * below to DeviceStackRoutes.
 */
const Stack = createStackNavigator<DeviceStackRoutes>();

/**
 * No initial route is named, so the first screen in the list, DeviceList, is where the stack
 * starts; keep it first. The order of the others has no effect. A screen added here needs an entry
 * in DeviceStackRoutes too, or its name won't compile.
 */
export const DeviceStackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="DeviceList" component={DeviceList} />
    <Stack.Screen name="DeviceDetails" component={DeviceDetailsContainer} />
    <Stack.Screen name="DevicePhotoGallery" component={DevicePhotoGallery} />
    <Stack.Screen name="CreatePowertrainContainer" component={CreatePowertrainContainer} />
    <Stack.Screen name="CreateGroupContainer" component={CreateGroupContainer} />
    <Stack.Screen name="SelectDeviceScreen" component={SelectDeviceScreen} />
    <Stack.Screen name="SelectDatapointScreen" component={SelectDatapointScreen} />
    <Stack.Screen name="NoOrgScreen" component={NoOrgContainer} />
    <Stack.Screen name="DeviceSensorList" component={DeviceSensorList} />
    <Stack.Screen name="SensorSettings" component={SensorSettingsContainer} />
  </Stack.Navigator>
);
