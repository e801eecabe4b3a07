/*
 * Stacks a bar with the speed and the buttons, the sensor field, and the trendline or a notice in
 * its place. The parent supplies most parts as render functions, and this layout decides which to
 * call from the orientation, the device size and the kind of source. Only the source is read from
 * the store.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ChartSettingButton } from '@/components/kit/ChartButtons/ChartButtons';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { useAppSelector } from '@/core/store';
import { topViewChartHorizontalMargin } from '../constants';
import { getVASourceState } from '../selectors';
import { SelectSensorField } from '../sensors/SelectSensorField';
import { kindOf } from '../vaSource';

interface TopChartLayoutProps {
  /**
   * These are called during render as plain functions, some in landscape only, so they must not
   * use hooks directly. The event chart layout takes several of the same functions.
   */
  renderScrollLockButton: (testID?: string) => ReactNode;
  /**
   * Reached only through the settings button, which appears in landscape on devices that are not
   * tablets.
   */
  onSettingsPress?: () => void;
  /**
   * Called here in landscape, while the event chart layout calls its own in portrait. Between them
   * the button shows once in either orientation.
   */
  renderDeviceImagesBtn: (testID?: string) => ReactNode;
  singleChartStyle: StyleProp<ViewStyle>;
  currentSpeedTextComponent: () => ReactNode;
  detailOptionButtons: () => ReactNode;
  /**
   * Expects a props object first, so an empty one is passed just to reach the test id. The button
   * is drawn in both orientations, which leaves a way back after rotating.
   */
  renderChartRotateButton: (props: object, testID?: string) => ReactNode;
  navToSensorListScreen: () => void;
  /**
   * May be left out. A source with a trendline then shows an empty area, not the notice.
   */
  renderTrendlineGraphComponent?: () => ReactNode;
  testID: string;
}

/** The trendline, from which an event is chosen. */
export const TopChartLayout = (props: TopChartLayoutProps) => {
  const { testID } = props;
  const isLandscape = useOrientation() === 'LANDSCAPE';
  // Depends on the kind of source, not on loaded data: a trendline that is still loading or has
  // failed does not bring up the notice. The sensor field stays in both cases.
  const hasTrendline = kindOf(useAppSelector(getVASourceState)).trendline !== null;
  return (
    <VTView style={props.singleChartStyle}>
      <VTHStack style={styles.bar}>
        {props.currentSpeedTextComponent()}
        <VTHStack style={styles.buttons}>
          {props.detailOptionButtons()}
          {isLandscape ? props.renderDeviceImagesBtn(`${testID}/BTN_DEVICE_IMAGES`) : null}
          {isLandscape ? props.renderScrollLockButton() : null}
          {isLandscape && !isTablet ? (
            <ChartSettingButton onPress={props.onSettingsPress} testID={`${testID}/BTN_SETTING`} />
          ) : null}
          {props.renderChartRotateButton({}, `${testID}/BTN_CHART_ROTATE`)}
        </VTHStack>
      </VTHStack>
      <SelectSensorField onPress={props.navToSensorListScreen} testID={`${testID}/SELECT_SENSOR`} />
      {hasTrendline ? (
        <VTView style={styles.chart}>{props.renderTrendlineGraphComponent?.()}</VTView>
      ) : (
        <VTView style={styles.notice}>
          <VTText style={styles.noticeText}>TVE value is not calculated in test mode</VTText>
        </VTView>
      )}
    </VTView>
  );
};

/**
 * The chart and the notice both take the remaining height, so the layout keeps its shape whichever
 * of them is drawn.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    marginTop: 10,
    marginHorizontal: topViewChartHorizontalMargin,
  },
  buttons: { alignItems: 'center', gap: 8 },
  notice: {
    flex: 1,
    margin: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Colors.borderGrey,
    alignItems: 'center',
    justifyContent: 'center',
  },
  noticeText: { textAlign: 'center' },
  chart: { flex: 1, marginTop: 6 },
});
