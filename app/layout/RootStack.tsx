// The field flows lie beside the signed-in app, so that they outlive a lost network.
import { createStackNavigator } from '@react-navigation/stack';
import type { RootRoutes } from '@/app/navigation/routes';
import { slidingStack } from '@/components/theme/slidingStack';
import { readStartPath } from '@/core/phone/startAddress';
import {
  BLEBatteryReplaceStackNavigator,
  ProvisionDeviceStackNavigator,
  RebootDeviceStackNavigator,
} from '@/features/device/add-device/navigation';
import { LiveOscStackNavigator } from '@/features/device/live/navigation';
import { WorkflowStackScreen } from '@/features/workflow/va/navigation';
import { BLEDeviceListScreen, BLEFrameworkTestScreen } from '@/framework/ble/navigation';
import { FeaturesLayout } from './FeaturesLayout';
import { WebviewScreen } from './WebviewScreen';

const Stack = createStackNavigator<RootRoutes>();

// Nothing in the app leads to the developers' Bluetooth test; a browser opens it by its address.
const firstScreen = () => (readStartPath() === '/bluetooth-test' ? 'BLEFrameworkTestScreen' : 'FeaturesLayout');

export const RootStack = () => (
  <Stack.Navigator screenOptions={slidingStack} initialRouteName={firstScreen()}>
    {/* By its id there is only ever one, whoever navigates to it and from where. It never sleeps: uploads, links and
        websockets go on below an analysis that lies over live mode. */}
    <Stack.Screen
      name="FeaturesLayout"
      component={FeaturesLayout}
      getId={() => 'FeaturesLayout'}
      options={{ freezeOnBlur: false }}
    />
    <Stack.Screen name="LiveOscStackNavigator" component={LiveOscStackNavigator} />
    <Stack.Screen name="ProvisionDeviceStackNavigator" component={ProvisionDeviceStackNavigator} />
    <Stack.Screen name="RebootDeviceStackNavigator" component={RebootDeviceStackNavigator} />
    <Stack.Screen name="BLEBatteryReplaceStackNavigator" component={BLEBatteryReplaceStackNavigator} />
    <Stack.Screen name="BLEDeviceListScreen" component={BLEDeviceListScreen} />
    <Stack.Screen name="BLEFrameworkTestScreen" component={BLEFrameworkTestScreen} />
    <Stack.Screen name="GlobalWorkflowStack" component={WorkflowStackScreen} options={{ gestureEnabled: false }} />
    <Stack.Screen name="WebviewScreen" component={WebviewScreen} />
  </Stack.Navigator>
);
