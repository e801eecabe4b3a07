// What the connected sensor reads, as it comes.
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { VTFragmentHeader } from '@/components/kit/VTHeader/VTFragmentHeader';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useUprightElsewhere } from '@/components/hooks/useUprightElsewhere';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { eventStopPolling, nativeEventEmitter } from '@/core/config/events';
import { OSC_CHART_SCREEN_BACK_WAIT_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import type { ScreenProps } from '@/core/navigation';
import { DeviceOrientation, rotateLock } from '@/core/phone/orientation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionManagerActions, ConnectionStateType, selectConnection } from '@/framework/ble/public';
import { CsvFileOscView } from '../csv/CsvFileOscView';
import { SaveCSVFileOscView } from '../csv/SaveCSVFileOscView';
import { PollingTimeoutWarnHandler } from '../polling/PollingTimeoutWarnHandler';
import { TopBarView } from './TopBarView';
import { useLivePage } from './useLivePage';

/**
 * Milliseconds between telling the poller to stop and leaving the screen. The progress entry stays
 * up for this time.
 */
const leaveAfterMs = 100;
/** Tablets stay as the user holds them. */
const toPortrait = () => {
  if (!isTablet) rotateLock(DeviceOrientation.Portrait);
};

/**
 * Holds the way out of the chart. `isLeaving` is a ref, so it changes at once and without a
 * render: a second press, or a connection lost during the wait, finds it set and does nothing. It
 * is never set back, so once leaving has begun this mounted screen can't start it again.
 */
const useLeaving = (navigation: ScreenProps<'OscilloscopeChartScreen'>['navigation'], isSnapshot: boolean) => {
  const dispatch = useAppDispatch();
  const isLeaving = useRef(false);
  // Shared by `onBackPress` and by the `beforeRemove` listener, so polling also stops when the
  // screen goes away without a press on a back button.
  const stopReading = () => {
    toPortrait();
    nativeEventEmitter.emit(eventStopPolling);
  };
  // Stops reading, waits `leaveAfterMs`, then takes one of two ways. A live chart that is still
  // connected goes back one screen. A snapshot, or a live chart whose connection was lost
  // (`isDisconnected` is true), disconnects and opens the connect screen instead.
  const onBackPress = (isDisconnected = false) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    stopReading();
    dispatch(showProgressFor(OSC_CHART_SCREEN_BACK_WAIT_PROCESS_ID));
    setTimeout(() => {
      // Removed before the ways part, so the progress entry is gone whichever screen comes next.
      dispatch(removeProgressFor(OSC_CHART_SCREEN_BACK_WAIT_PROCESS_ID));
      // `goBack` fires `beforeRemove` too. The listener returns early then, because `isLeaving` is
      // already set.
      if (!isDisconnected && !isSnapshot) return navigation.goBack();
      dispatch(ConnectionManagerActions.disconnectDevice());
      // True after a snapshot, which makes `ScanDeviceOscContainer` start the BLE framework again
      // once it has focus. After a lost live connection it is false, and with `merge` that also
      // overwrites a true left from an earlier visit.
      const params = { isComingBackFromSnapshotMode: isSnapshot };
      // `merge` keeps the other parameters of the connect screen, such as whether this is test mode.
      const connectScreen = { screen: 'ScanDeviceOscScreen', params, pop: true, merge: true } as const;
      navigation.navigate('LiveOscStackNavigator', connectScreen);
    }, leaveAfterMs);
  };
  return { isLeaving, stopReading, onBackPress };
};

export const OscilloscopeChartScreen = ({ navigation, route }: ScreenProps<'OscilloscopeChartScreen'>) => {
  const { metaData, sensorData } = route.params;
  // A chart without the flag counts as live.
  const isSnapshotMode = metaData.isSnapShotData ?? false;
  const isWide = useOrientation() === 'LANDSCAPE';
  // A phone that is turned has room for the chart only; its way back is to turn upright.
  const isLandscapeMode = isWide && !isTablet;
  // Takes `isWide` and not `isLandscapeMode`: the page of a tablet lying on its side is told of
  // landscape too, though the header stays.
  const { page, values, isExtremeChanged, showLatestPoint } = useLivePage(route.params, isWide);
  const { isLeaving, stopReading, onBackPress } = useLeaving(navigation, isSnapshotMode);

  // On a turned phone the first press only turns it upright and reading goes on. The next press,
  // once upright, leaves.
  useBackKey(() => (isLandscapeMode ? toPortrait() : onBackPress()));
  // The two effects below run on dependencies that hardly change. They reach the handlers through
  // this ref, so they call those of the latest render without subscribing again at each one.
  const latest = useLatestRef({ isLandscapeMode, stopReading, onBackPress });
  useEffect(
    () =>
      // The swipe of iOS first turns the phone back.
      navigation.addListener('beforeRemove', event => {
        // The wait of `onBackPress` is short, and the phone may still count as landscape when it
        // ends. Without this check the branch below could then hold back the very removal that was
        // asked for.
        if (isLeaving.current) return;
        if (latest.current.isLandscapeMode) {
          // Keeps the screen in place, so the poller isn't told to stop either.
          event.preventDefault();
          toPortrait();
        } else {
          // Here the removal goes on at once, without the wait and the progress entry of
          // `onBackPress`.
          latest.current.stopReading();
        }
      }),
    [navigation, isLeaving, latest],
  );
  useUprightElsewhere();

  const { state } = useAppSelector(selectConnection);
  // A snapshot shows stored readings, so a missing connection is no reason to leave it.
  const isLost = state === ConnectionStateType.DISCONNECTED && !isSnapshotMode;
  useEffect(() => {
    // Passes true, as the screen before this one belongs to a device that is no longer connected.
    // If the user is already leaving, the call does nothing.
    if (isLost) latest.current.onBackPress(true);
  }, [isLost, latest]);

  // The same props serve the buttons in the header and those in the top bar. Without any sensor
  // the name falls back to an empty string.
  const file = { metaData, values, sensorName: sensorData[0]?.sensor_name ?? '' };
  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      {isLandscapeMode ? null : (
        <VTFragmentHeader
          navTitle={metaData.sensor_title}
          onBackPress={() => onBackPress()}
          testID="FEATURES/DEVICE/LIVE/CHART/BTN_BACK"
          customRightComponent={
            <VTHStack>
              <CsvFileOscView {...file} />
              {isSnapshotMode ? null : <SaveCSVFileOscView {...file} />}
            </VTHStack>
          }
        />
      )}
      <TopBarView
        isLandscapeMode={isLandscapeMode}
        mailButton={() => <CsvFileOscView {...file} />}
        downloadButton={() => <SaveCSVFileOscView {...file} />}
        rotate={() => rotateLock()}
        isSnapshotMode={isSnapshotMode}
        isSingleValueSensor={metaData.isSingleValueSensor}
        isSingleValueChartExtremeChanged={isExtremeChanged}
        onResetExtremePress={showLatestPoint}
      />
      <VTView style={isWide ? styles.wholeChart : styles.chart}>{page}</VTView>
      <PollingTimeoutWarnHandler />
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  chart: { height: 320 },
  wholeChart: { flex: 1 },
});
