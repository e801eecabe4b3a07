import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { daysOfWeek } from '@/core/records/weekdays';
import { useAppDispatch } from '@/core/store';
import { sameAsBattery } from '../options/choices';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { CUIBatterySettings } from './CUIBatterySettings';
import { CUIPowerSettings } from './CUIPowerSettings';

const { CUIBattery, CUIPower } = SensorSettingsModules;

/**
 * When a sensor sends its data to the cloud, on battery and on external power. Either setting may follow the other, so
 * one sheet shows both.
 */
export const CloudUpdateInterval = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  // Sets the time on battery first and only then lets the other setting follow it. In another order both could follow
  // each other.
  const setDefault = () => {
    dispatch(Actions.modifyCUIBatterySettings(CUIBattery, 'hour', 0));
    dispatch(Actions.modifyCUIBatterySettings(CUIBattery, 'minute', 0));
    dispatch(Actions.resetDaysSettings(CUIBattery, daysOfWeek));
    dispatch(Actions.resetDaysSettings(CUIPower, daysOfWeek));
    dispatch(Actions.modifyCUIPowerSettings(CUIPower, 'hour_interval', sameAsBattery.value));
  };
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <VTButton onPress={setDefault} style={styles.button}>
        Set Default
      </VTButton>
      <CUIBatterySettings testID={`${testID}/ON_BATTERY`} />
      <CUIPowerSettings testID={`${testID}/ON_POWER`} />
    </SheetScrollView>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, paddingBottom: 40 },
  button: { alignSelf: 'flex-end' },
});
