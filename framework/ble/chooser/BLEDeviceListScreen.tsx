// Several sensors are in range: the user picks one, and can make one blink to tell which is which.
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { Colors } from '@/components/theme/Colors';
import type { ScreenProps } from '@/core/navigation';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ConnectionManagerActions } from '../connection/actions';
import { ScanStatus } from '../scan/actions';
import { selectScan } from '../selectors';
import { BLEDeviceCard } from './BLEDeviceCard';
import { isAsleep, type Row, withHeard } from './rows';
import { useWink } from './useWink';

/**
 * How long the list may stay empty before the screen closes itself.
 */
const nothingInRangeMs = 5000;
/**
 * Applies even while sensors are still listed, as a list without a running scan no longer changes.
 */
const notScanningMs = 2000;

/** The list stands still while a sensor winks, as nothing is heard then. */
const useRows = (isWinking: boolean) => {
  const { scannedDeviceList: heard, status } = useAppSelector(selectScan);
  // Holds the rows together with the heard list they were made from, which tells whether a list
  // has been merged already.
  const [shown, setShown] = useState<{ heard?: readonly BLEDevice[]; rows: readonly Row[] }>({ rows: [] });
  const isFollowing = !isWinking && status === ScanStatus.enabled;
  // Sets state during render, which React allows only behind a condition that becomes false: once
  // heard is stored, the comparison by reference stops the loop. The previous rows go in so that
  // places are kept: with 1S00 and 2C00 shown, hearing 0S00, 2C00, 1S00 puts 0S00 last.
  if (isFollowing && shown.heard !== heard) setShown({ heard, rows: withHeard(shown.rows, heard) });
  return shown.rows;
};

/** There is nothing to choose any more. */
const useOwnDeparture = (isWinking: boolean, goBack: () => void) => {
  const { scannedDeviceList, status } = useAppSelector(selectScan);
  // The timers call the newest goBack through the ref, so a new function doesn't start them again.
  const latest = useLatestRef(goBack);
  const count = scannedDeviceList.length;
  useEffect(() => {
    // The effect depends on the count, not the list, so further empty lists don't prolong the
    // wait, while one heard sensor ends it.
    if (count > 0 || isWinking) return;
    const timer = setTimeout(() => latest.current(), nothingInRangeMs);
    return () => clearTimeout(timer);
  }, [count, isWinking, latest]);
  useEffect(() => {
    // A scan that comes back within two seconds clears the timer. During a wink the scan is off
    // because of the link, so the wait must not run then.
    if (status === ScanStatus.enabled || isWinking) return;
    const timer = setTimeout(() => latest.current(), notScanningMs);
    return () => clearTimeout(timer);
  }, [status, isWinking, latest]);
};

export const BLEDeviceListScreen = ({ navigation }: ScreenProps<'BLEDeviceListScreen'>) => {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  // isWinking freezes the rows, holds back both departure timers and shuts off touches under the
  // overlay.
  const { winked, isWinking, startWink } = useWink();
  const rows = useRows(isWinking);
  const goBack = useCallback(() => navigation.goBack(), [navigation]);
  useOwnDeparture(isWinking, goBack);
  useBackKey(goBack);

  const pick = (device: BLEDevice) => {
    // No second argument here: a wink passes true to mark its link as one for blinking only. The
    // screen closes without waiting for the link.
    dispatch(ConnectionManagerActions.connectDevice(device));
    goBack();
  };
  // The rows stay the same objects while winked changes, so extraData is what makes the list draw
  // its cards again.
  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      <VTHeader navTitle="Select Device" onBackClicked={goBack} testID="FRAMEWORK/BLE/DEVICE_LIST/BTN_BACK" />
      {rows.length === 0 ? (
        <VTNoRecords customMessage="Waiting for devices..." />
      ) : (
        <VTView style={[styles.list, { minHeight: height - 120 }]} pointerEvents={isWinking ? 'none' : 'auto'}>
          <VTFlashList
            data={rows}
            extraData={winked}
            keyExtractor={({ device }) => device.id}
            estimatedItemSize={60}
            contentContainerStyle={styles.rows}
            ListFooterComponent={<VTPadder padding={15} />}
            renderItem={({ item }) => (
              <BLEDeviceCard
                item={item.device}
                isAsleep={isAsleep(item)}
                onSelectCardItem={pick}
                startWink={startWink}
                isWinked={item.device.id === winked?.id}
              />
            )}
          />
          {isWinking ? <VTView style={styles.overlay} /> : null}
        </VTView>
      )}
    </VTSafeAreaView>
  );
};

/**
 * The 99 appended to the hex colour is its alpha, 153 of 255 or 60%, so the list stays visible
 * beneath the overlay.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flex: 1 },
  rows: { paddingTop: 10 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: `${Colors.backgroundSecondary}99` },
});
