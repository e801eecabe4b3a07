// The frame of every analysis visit: the screens of one analysis, and its settings in a drawer beside them.
import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { VTRightDrawer, VTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ScreenProps } from '@/core/navigation';
import type { VAStackRoutes } from '../routes';
import { SettingsSidebar } from '../settings/SettingsSidebar';
import { useSettingsDrawer } from './useSettingsDrawer';
import { useVisit } from './useVisit';

const Stack = createStackNavigator<VAStackRoutes>();

/**
 * The screen's module is named only inside the loader, so it isn't pulled in together with this
 * one. A static import of it anywhere in this module would undo that.
 */
const VASelectSensorScreen = onDemand(
  async () => (await import('../sensors/VASelectSensorScreen')).VASelectSensorScreen,
);
const VAChartsScreen = onDemand(async () => (await import('../charts/VAChartsScreen')).VAChartsScreen);
const VALoadingParamsScreen = onDemand(
  async () => (await import('../links/VALoadingParamsScreen')).VALoadingParamsScreen,
);
const WaterfallChartsScreen = onDemand(
  async () => (await import('../waterfall/WaterfallChartsScreen')).WaterfallChartsScreen,
);
const OrbitPlotScreen = onDemand(async () => (await import('../orbit/OrbitPlotScreen')).OrbitPlotScreen);
const DeviceImagesScreen = onDemand(
  async () => (await import('@/components/kit/Viewers/DeviceImagesScreen')).DeviceImagesScreen,
);

/**
 * Takes no props, so memo skips the whole navigator when the drawer opens or closes and
 * VAStackScreen renders again. Screens that read VTRightDrawerContext still get the new value. A
 * prop built anew on each render would undo this.
 */
const VAStackScreenContent = memo(() => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="VASelectSensorScreen" component={VASelectSensorScreen} />
    <Stack.Screen name="VAChartsScreen" component={VAChartsScreen} />
    <Stack.Screen name="VALoadingParamsScreen" component={VALoadingParamsScreen} />
    <Stack.Screen name="TAWaterfallChartsScreen" component={WaterfallChartsScreen} />
    <Stack.Screen name="TAOrbitPlotScreen" component={OrbitPlotScreen} />
    <Stack.Screen name="DeviceImagesScreen" component={DeviceImagesScreen} initialParams={{}} />
  </Stack.Navigator>
));

/**
 * useVisit returns nothing and works through its effects, which tie the controller to this visit
 * and close the visit on blur. The provider encloses the navigator as well as the drawer, so a
 * screen inside can open the settings through the context. The drawer object stays the same until
 * isOpen or the orientation changes, so other renders don't disturb the readers of the context.
 */
export const VAStackScreen = (props: ScreenProps<'VAStackScreen'>) => {
  useVisit(props);
  const { drawer, width } = useSettingsDrawer();
  return (
    <VTRightDrawerContext.Provider value={drawer}>
      <VAStackScreenContent />
      <VTRightDrawer isVisible={drawer.isOpen} onClose={drawer.close} maxDrawerWidth={width}>
        <SettingsSidebar />
      </VTRightDrawer>
    </VTRightDrawerContext.Provider>
  );
};
