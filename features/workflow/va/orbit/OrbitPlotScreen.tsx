// Trend analysis: how a shaft moves in its bearings at one event, chosen on the trendline.
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useBackKey } from '@/components/hooks/useBackKey';
import { deviceHeight, deviceWidth, isTablet } from '@/components/theme/metrics';
import { typeSelectedChartSeriesSensorKeys } from '@/components/webview/chartPage/messages';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useWebviewScreenScrollLock } from '../charts/useWebviewScreenScrollLock';
import { navBackToWorkflowSelectionScreen } from '../entry/navBackToWorkflowSelectionScreen';
import { BookmarkShareButton } from '../links/BookmarkShareButton';
import { getOrbitPlotBookmarkURL } from '../links/bookmarks';
import { getVARouteParamSettingsState } from '../selectors';
import { SelectSensorField } from '../sensors/SelectSensorField';
import { OrbitPlotTestIDs as Ids } from '../testIds';
import { useVATrendlineChart } from '../trendline/useVATrendlineChart';
import { OrbitPage } from './OrbitPage';
import { orbitPlotAxisComboMap, OrbitType } from './orbits';

/**
 * Serves both as the floor of the trendline's height on an upright tablet and as the least height
 * of the row of planes.
 */
const MIN_HEIGHT = 340;
const SCREEN_SCALE_FACTOR = 0.4;

/**
 * Phones get the full width and 26% of the device's height. Tablets follow the current window: 30%
 * of its height in landscape, and in portrait 0.4 * 0.4 = 16%, but at least MIN_HEIGHT. A portrait
 * height of 1280 gives 204.8 and so 340; the share wins only above 2125. OrbitPlotScreen calls
 * this hook within its JSX, so that place must not become conditional.
 */
const useTrendlineStyle = (): ViewStyle => {
  const { height } = useWindowDimensions();
  const isPortrait = useOrientation() === 'PORTRAIT';
  if (!isTablet) return { width: deviceWidth, height: 0.26 * deviceHeight };
  return { height: isPortrait ? Math.max(height * 0.4 * SCREEN_SCALE_FACTOR, MIN_HEIGHT) : 0.3 * height };
};

/**
 * Indices and labels of the toggle are both taken from this one array, so a label can't slip to
 * another plane.
 */
const planes = [...orbitPlotAxisComboMap];

/**
 * The phone's layout: one plane at a time, in an area at least as high as the screen is wide.
 */
const OnePlane = () => {
  // Switching the plane only changes a prop. The same OrbitPage stays mounted, and its effect
  // sends the other plane from data already in the store, without a new request.
  const [axes, setAxes] = useState(OrbitType.HORIZONTAL_VERTICAL);
  return (
    <>
      <VTToggleButton
        btnIndices={planes.map(([type]) => type)}
        buttonLabels={planes.map(([, { shortName }]) => shortName)}
        selectedIndex={axes}
        setSelectedIndex={setAxes}
        containerStyle={styles.toggle}
        testID={Ids.BTN_TOGGLE}
      />
      <VTView style={{ width: deviceWidth, minHeight: deviceWidth }}>
        <OrbitPage axes={axes} errorId="TA Orbit plot" />
      </VTView>
    </>
  );
};

/**
 * The tablet's layout. The three pages read the same orbit state, so one answer fills them all,
 * while each has its own bridge and its own errorId.
 */
const AllPlanes = () => (
  <VTHStack style={styles.planes}>
    <OrbitPage axes={OrbitType.HORIZONTAL_VERTICAL} errorId="TA Orbit plot Hori-Vert" />
    <OrbitPage axes={OrbitType.HORIZONTAL_AXIAL} errorId="TA Orbit plot Hori-Axi" />
    <OrbitPage axes={OrbitType.VERTICAL_AXIAL} errorId="TA Orbit plot Vert-Axi" />
  </VTHStack>
);

/**
 * Lays out the trendline above the orbits. It fetches no orbits itself: the pages below draw what
 * the store holds.
 */
export const OrbitPlotScreen = ({ navigation }: ScreenProps<'TAOrbitPlotScreen'>) => {
  const dispatch = useAppDispatch();
  const navSource = useAppSelector(getVARouteParamSettingsState)?.navSource;
  const { open: openSettings } = useVTRightDrawerContext();
  // The chart and the scroll view compete for the same touches. The chart's events and the lock
  // button both act on this one lock, which decides whether the screen scrolls.
  const scrollLock = useWebviewScreenScrollLock();
  // A ref and not a state: a new set of visible series must not render the screen again, and the
  // chart's hook holds the ref itself.
  const visibleKeys = useRef<readonly string[]>([]);
  const { renderTrendlineGraphComponent } = useVATrendlineChart(
    visibleKeys,
    scrollLock.handleAutoScrollLockEventFromWebViewApp,
    message => {
      // Each message replaces the whole set of keys. Other types of message are ignored here.
      if (message.type === typeSelectedChartSeriesSensorKeys) visibleKeys.current = message.data.nbDpidKeys;
    },
    'Peak',
  );
  // Shared by the header's button and the back key, so both ways out do the same.
  const goBack = () => navBackToWorkflowSelectionScreen(dispatch, navigation, navSource);
  useBackKey(goBack);
  return (
    <VTSafeAreaView>
      <VTHeader navTitle="Orbit Plot TA" onBackClicked={goBack} testID={Ids.BTN_BACK}>
        <AppBarRightButton text="Settings" onPress={openSettings} testID={Ids.BTN_SETTINGS} />
      </VTHeader>
      <VTScrollView scrollEnabled={scrollLock.isScrollEnabled}>
        <VTHStack style={styles.controls}>
          <VTView style={styles.fill}>
            <SelectSensorField
              onPress={() => navigation.navigate('VASelectSensorScreen', { isChangeSensorSelection: true })}
              testID={Ids.SELECT_SENSOR}
            />
          </VTView>
          <BookmarkShareButton linkOf={getOrbitPlotBookmarkURL} testID={Ids.BTN_SHARE} />
          {scrollLock.renderScrollLockButton(Ids.BTN_SCROLL_LOCK)}
        </VTHStack>
        <VTView style={useTrendlineStyle()}>{renderTrendlineGraphComponent()}</VTView>
        {isTablet ? <AllPlanes /> : <OnePlane />}
      </VTScrollView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  controls: { alignItems: 'flex-end', gap: 8, paddingHorizontal: 10, paddingVertical: 8 },
  toggle: { marginVertical: 10 },
  planes: { minHeight: MIN_HEIGHT, marginTop: 12, gap: 4 },
});
