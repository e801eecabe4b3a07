// The frame of every analysis visit: the screens of one analysis, and its settings in a drawer beside them.
import { createStackNavigator } from '@react-navigation/stack';
import { memo, useMemo, useState } from 'react';
import { VTRightDrawer, VTRightDrawerContext } from '@/components/component';
import { useOrientation } from '@/components/hooks';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { onDemand } from '@/components/screen-state/onDemand';
import { deviceHeight, deviceWidth } from '@/components/theme/metrics';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ScreenProps } from '@/core/navigation';
import { WaitForWholeDeviceListLoad } from '@/features/device/assets/views';
import type { VAStackRoutes } from '../routes';
import { SettingsSidebar } from '../settings/SettingsSidebar';
import { useVisit } from './useVisit';

const Stack = createStackNavigator<VAStackRoutes>();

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

const useSettingsDrawer = () => {
  const orientation = useOrientation();
  const [openedIn, setOpenedIn] = useState<typeof orientation | null>(null);
  // A turn of the screen closes the drawer for good: turning back doesn't open it again.
  if (openedIn !== null && openedIn !== orientation) setOpenedIn(null);
  const isOpen = openedIn === orientation;
  const drawer = useMemo(
    () => ({ isOpen, open: () => setOpenedIn(orientation), close: () => setOpenedIn(null) }),
    [isOpen, orientation],
  );
  // The back key closes the drawer. Otherwise the screen below would leave the analysis, and the chosen settings would
  // be lost.
  useBackKeyOfCover(isOpen, drawer.close);
  return { drawer, width: orientation === 'PORTRAIT' ? 0.85 * deviceWidth : 0.5 * deviceHeight };
};

export const VAStackScreen = (props: ScreenProps<'VAStackScreen'>) => {
  useVisit(props);
  const { drawer, width } = useSettingsDrawer();
  return (
    <>
      <WaitForWholeDeviceListLoad showModalProgressSpinner={false} />
      <VTRightDrawerContext.Provider value={drawer}>
        <VAStackScreenContent />
        <VTRightDrawer isVisible={drawer.isOpen} onClose={drawer.close} maxDrawerWidth={width}>
          <SettingsSidebar />
        </VTRightDrawer>
      </VTRightDrawerContext.Provider>
    </>
  );
};
