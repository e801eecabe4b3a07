/*
 * Draws the row of controls above the live chart and keeps one piece of state itself: whether the
 * user may resume polling. That flag rises with an event from the poller's side and falls when the
 * resume button is pressed, which emits the restart event in turn. Everything else comes from the
 * chart screen as props. The mail and download buttons arrive as functions and are drawn here only
 * on a turned phone outside snapshot mode, because the header that otherwise holds them is hidden
 * then.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChartRotateButton } from '@/components/kit/ChartButtons/ChartButtons';
import { CircleChartButton } from '@/components/kit/ChartButtons/CircleChartButton';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { eventPollingAllowRetry, eventRestartPolling, nativeEventEmitter } from '@/core/config/events';

interface TopBarViewProps {
  isLandscapeMode: boolean;
  mailButton: () => ReactNode;
  downloadButton: () => ReactNode;
  rotate: () => void;
  isSnapshotMode: boolean;
  isSingleValueSensor?: boolean;
  /**
   * Set once the page reports that its visible range has changed, and cleared through
   * `onResetExtremePress`.
   */
  isSingleValueChartExtremeChanged: boolean;
  onResetExtremePress: () => void;
}

/**
 * Starts as not allowed, so the resume button stays away until `eventPollingAllowRetry` arrives.
 */
const useRetry = () => {
  const [isAllowed, setAllowed] = useState(false);
  useEffect(() => {
    const showRetryPollingButton = () => setAllowed(true);
    // The listener is removed by the same function reference it was added with. An inline arrow in
    // each call would leave the old listener behind after unmounting.
    nativeEventEmitter.addListener(eventPollingAllowRetry, showRetryPollingButton);
    return () => nativeEventEmitter.removeListener(eventPollingAllowRetry, showRetryPollingButton);
  }, []);
  // One press gives one restart: the button disappears and comes back only if another
  // `eventPollingAllowRetry` follows.
  const onRetryPollingPressed = () => {
    nativeEventEmitter.emit(eventRestartPolling);
    setAllowed(false);
  };
  return { isAllowed, onRetryPollingPressed };
};

export const TopBarView = (props: TopBarViewProps) => {
  // Left out, the flag counts as false, and then neither the resume button nor the one for the
  // latest point can appear, even when `isAllowed` is true.
  const { isSingleValueSensor = false } = props;
  const { isAllowed, onRetryPollingPressed } = useRetry();
  return (
    <VTView style={styles.bar}>
      {props.isLandscapeMode && !props.isSnapshotMode ? (
        <>
          <VTView style={styles.holder}>{props.mailButton()}</VTView>
          <VTView style={styles.holder}>{props.downloadButton()}</VTView>
        </>
      ) : null}
      {isSingleValueSensor && isAllowed ? (
        <VTButton mode="text" onPress={onRetryPollingPressed} testID="FEATURES/DEVICE/LIVE/BTN_RESUME">
          <VTText color={Colors.primaryVariant}>Resume Data Fetching</VTText>
        </VTButton>
      ) : null}
      {isSingleValueSensor && props.isSingleValueChartExtremeChanged ? (
        <CircleChartButton
          tooltipTitle="Show latest point"
          customBtnIcon={
            <VTIcon type="MaterialCommunityIcons" name="arrow-collapse-right" size={20} color={Colors.background} />
          }
          onPress={props.onResetExtremePress}
          testID="FEATURES/DEVICE/LIVE/BTN_SHOW_LATEST"
        />
      ) : null}
      <ChartRotateButton onPress={props.rotate} testID="FEATURES/DEVICE/LIVE/BTN_ROTATE" />
    </VTView>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10, padding: 8 },
  // As large as the round buttons beside it.
  holder: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primaryVariant,
  },
});
