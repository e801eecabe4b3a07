// Trend analysis: the spectra of many events of one datapoint, one behind the other.
import { type ReactNode, type RefObject, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { ChartSettingButton, ScrollLockButton } from '@/components/kit/ChartButtons/ChartButtons';
import { CircleChartButton } from '@/components/kit/ChartButtons/CircleChartButton';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { SheetTextInput } from '@/components/kit/VTBottomSheet/SheetTextInput';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { useBridgeField } from '@/components/webview/bridge/bridgeHooks';
import type { WaterfallBridge } from '@/components/webview/contracts/waterfall';
import { DIALOG_WATERFALL_INFO, showDialog } from '@/core/feedback/dialogs';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { navBackToWorkflowSelectionScreen } from '../entry/navBackToWorkflowSelectionScreen';
import { BookmarkShareButton } from '../links/BookmarkShareButton';
import { getWaterfallChartBookmarkURL } from '../links/bookmarks';
import { getVARouteParamSettingsState } from '../selectors';
import { SelectSensorField } from '../sensors/SelectSensorField';
import { TATestIDs as Ids } from '../testIds';
import { holdView } from './chartConfig';
import { useWaterfallData } from './useWaterfallData';
import { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';
import { WaterfallChartCustomizations } from './WaterfallChartCustomizations';
import { WaterfallChartSettingsContext } from './WaterfallChartSettingsContext';
import { WaterfallInfoDialog } from './WaterfallInfoDialog';

const glyph = (name: string, color: string = Colors.background) => (
  <VTIcon type="MaterialCommunityIcons" name={name} size={22} color={color} style={styles.glyph} />
);

const GestureLock = ({ bridge }: { bridge: WaterfallBridge }) => {
  const isChartLocked = useBridgeField(bridge, state => state.isChartLocked);
  return (
    <ScrollLockButton
      isScrollEnabled={!isChartLocked}
      onPress={() => bridge.setState({ isChartLocked: !isChartLocked })}
      customTooltipText="Chart gesture lock"
      customEnabledIcon={glyph('rotate-3d-variant')}
      customLockedIcon={glyph('lock-outline', Colors.primaryVariant)}
      testID={Ids.BTN_SCROLL_LOCK}
    />
  );
};

/** The sheet that holds the customizations where there is no room below the chart. */
const CustomizationsSheet = ({ sheetRef }: { sheetRef: RefObject<SheetMethods | null> }) => {
  const { width } = useWindowDimensions();
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title="Chart Customizations"
      closeButtonText="Close"
      disableBackDrop
      snapPoints={{ portrait: ['70%', '95%'], landscape: ['70%', '95%'] }}
      onChange={index => index === -1 && Keyboard.dismiss()}
      styleModifier={{ marginStart: width * (isTablet ? 0.2 : 0.63), marginEnd: 0 }}
      CustomComponent={
        <WaterfallChartCustomizations ScrollComponent={sheetScrollComponent} TextInputComponent={SheetTextInput} />
      }
    />
  );
};

const useChartHeight = (headerHeight: number) => {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  if (useOrientation() === 'PORTRAIT') return Math.max(0.16 * height, isTablet ? 600 : 400);
  return isTablet ? height - headerHeight - bottom + 5 : height;
};

interface ChartBlockProps {
  children: ReactNode;
  controls: ReactNode;
  headerHeight: number;
}

const ChartBlock = ({ children, controls, headerHeight }: ChartBlockProps) => {
  const { isOpen } = useVTRightDrawerContext();
  const { keyboardHeight } = useKeyboard();
  const isPortrait = useOrientation() === 'PORTRAIT';
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = isPortrait || isTablet ? 0 : bottom;
  const risesBy = isPortrait && !isOpen && keyboardHeight > 0 ? Math.max(0, keyboardHeight - 150) : 0;
  return (
    <VTView style={{ height: useChartHeight(headerHeight), marginTop: -risesBy, paddingBottom }}>
      <VTHStack style={styles.controls}>{controls}</VTHStack>
      <VTView style={styles.fill}>{children}</VTView>
    </VTView>
  );
};

export const WaterfallChartsScreen = ({ navigation }: ScreenProps<'TAWaterfallChartsScreen'>) => {
  const dispatch = useAppDispatch();
  const navSource = useAppSelector(getVARouteParamSettingsState)?.navSource;
  const { open: openSettings } = useVTRightDrawerContext();
  const { left, right } = useSafeAreaInsets();
  const isPortrait = useOrientation() === 'PORTRAIT';
  const [headerHeight, setHeaderHeight] = useState(0);
  const [view] = useState(holdView);
  const page = useWaterfallWebviewBridge(view);
  const { waterfallWebviewBridge: bridge, WebViewWithBridge, resetXZoom, resetYZoom, reset3DView } = page;
  useWaterfallData(page, view);
  const settings = useMemo(
    () => ({ bridge, resetXZoom, resetYZoom, reset3DView }),
    [bridge, resetXZoom, resetYZoom, reset3DView],
  );

  const goBack = () => navBackToWorkflowSelectionScreen(dispatch, navigation, navSource);
  const rotation = useWebviewScreenRotation(goBack);
  const sheet = useRef<SheetMethods>(null);
  const toggleSheet = () => (sheet.current?.isBottomSheetOpen ? sheet.current.close() : sheet.current?.snapToIndex(1));
  const showInfo = () =>
    dispatch(
      showDialog({
        id: DIALOG_WATERFALL_INFO,
        customComponentJSXElement: <WaterfallInfoDialog />,
        isDismissible: true,
      }),
    );
  const isPhoneOnItsSide = !isPortrait && !isTablet;

  const controls = (
    <>
      <VTView style={styles.fill}>
        <SelectSensorField
          onPress={() => navigation.navigate('VASelectSensorScreen', { isChangeSensorSelection: true })}
          testID={Ids.SELCET_SENSOR}
        />
      </VTView>
      <BookmarkShareButton linkOf={getWaterfallChartBookmarkURL} testID={Ids.BTN_SHARE} />
      {isPhoneOnItsSide ? (
        <CircleChartButton tooltipTitle="Info" customBtnIcon={glyph('information-outline')} onPress={showInfo} />
      ) : null}
      {isPortrait ? null : (
        <CircleChartButton tooltipTitle="Chart Customizations" customBtnIcon={glyph('tune')} onPress={toggleSheet} />
      )}
      <GestureLock bridge={bridge} />
      {isPhoneOnItsSide ? <ChartSettingButton onPress={openSettings} /> : null}
      {rotation.renderChartRotateButton({}, Ids.BTN_CHART_ROTATE)}
    </>
  );

  return (
    <VTView style={[styles.screen, rotation.getLandscapePadding(left, right)]}>
      {rotation.orientationChangeOverlayRenderer()}
      {isPhoneOnItsSide ? null : (
        <VTHeader
          navTitle="Waterfall TA"
          onBackClicked={goBack}
          onLayout={event => setHeaderHeight(event.nativeEvent.layout.height)}
        >
          <VTTooltipButton
            tooltip="Info"
            iconButtonProps={{
              iconType: 'MaterialCommunityIcons',
              iconName: 'information-outline',
              iconColor: Colors.secondaryText,
            }}
            size={24}
            onPress={showInfo}
            viewStyle={styles.info}
          />
          <AppBarRightButton text="Settings" onPress={openSettings} />
        </VTHeader>
      )}
      <WaterfallChartSettingsContext.Provider value={settings}>
        <VTScrollView scrollEnabled={isPortrait}>
          <ChartBlock controls={controls} headerHeight={headerHeight}>
            <WebViewWithBridge errorId="TA Waterfall chart" />
          </ChartBlock>
          {isPortrait ? <WaterfallChartCustomizations /> : null}
        </VTScrollView>
        {isPortrait ? null : <CustomizationsSheet sheetRef={sheet} />}
      </WaterfallChartSettingsContext.Provider>
    </VTView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  fill: { flex: 1 },
  controls: { alignItems: 'flex-end', gap: 8, paddingHorizontal: 10, paddingVertical: 8 },
  glyph: { margin: 3 },
  info: { marginEnd: 14 },
});
