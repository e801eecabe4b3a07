import { type ReactNode, useRef } from 'react';
import { StyleSheet, type ViewStyle, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { isTablet } from '@/components/theme/metrics';
import { EventDataChartLayout } from './EventDataChartLayout';
import { FullScreenModeBannerHandler } from './FullScreenModeBannerHandler';
import { TopChartLayout } from './TopChartLayout';
import { useChartPaging } from './useChartPaging';

export interface VAChartLayoutProps {
  currentSpeedTextComponent: () => ReactNode;
  detailOptionButtons: () => ReactNode;
  renderTrendlineGraphComponent: () => ReactNode;
  renderEventDataGraphComponent: () => ReactNode;
  rotate: () => void;
  renderChartRotateButton: (props: object, testID?: string) => ReactNode;
  onSettingsPress?: () => void;
  renderDeviceImagesBtn: (testID?: string) => ReactNode;
  isEventDataGraphWVLoaded: boolean;
  chartSettingsUI: () => ReactNode;
  isScrollEnabled: boolean;
  renderScrollLockButton: (testID?: string) => ReactNode;
  onBackClick: () => void;
  navToSensorListScreen: () => void;
  getLandscapePadding: (left: number, right: number) => ViewStyle;
  testID: string;
}

export const VAChartLayout = (props: VAChartLayoutProps) => {
  const { testID, onSettingsPress } = props;
  const list = useRef<ScrollViewInstance>(null);
  const isPortrait = useOrientation() === 'PORTRAIT';
  const { left, right } = useSafeAreaInsets();
  const { singleChartStyle, keyboardRoom, onHeaderLayout } = useChartPaging(list);
  return (
    <VTView style={[styles.screen, props.getLandscapePadding(left, right)]}>
      {isPortrait || isTablet ? (
        <VTHeader
          navTitle="Vibration Analysis"
          onBackClicked={props.onBackClick}
          onLayout={onHeaderLayout}
          testID={`${testID}/BTN_BACK`}
        >
          <AppBarRightButton text="Settings" onPress={onSettingsPress} testID={`${testID}/BTN_SETTINGS`} />
        </VTHeader>
      ) : null}
      <FullScreenModeBannerHandler rotate={props.rotate} />
      {/* All pages stay mounted: a chart page that left the screen would have to load again. */}
      <VTScrollView
        scrollViewRef={list}
        scrollEnabled={props.isScrollEnabled}
        pagingEnabled={!isPortrait}
        decelerationRate="fast"
        bounces={false}
        directionalLockEnabled
        showsVerticalScrollIndicator={false}
      >
        <TopChartLayout {...props} singleChartStyle={singleChartStyle} testID={`${testID}/TREND_LINE_CHART_LAYOUT`} />
        <EventDataChartLayout
          {...props}
          singleChartStyle={singleChartStyle}
          testID={`${testID}/EVENT_DATA_CHART_LAYOUT`}
        />
        {isPortrait && props.isEventDataGraphWVLoaded ? props.chartSettingsUI() : null}
        <VTView style={{ height: keyboardRoom }} />
      </VTScrollView>
    </VTView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });
