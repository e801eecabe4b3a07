/*
 * Lets the user choose the days and the time of day for cloud updates inside a scrolling sheet.
 * Both parts read and write the same entry of the form's settings, named by one constant, and each
 * change is dispatched at once, so there is nothing to confirm when the sheet closes.
 */
import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTTimePicker } from '@/components/kit/VTDateTime/VTTimePicker';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectSettings } from '../selectors';
import { PowertrainTestIDs } from '../testIds';
import { PowertrainDays } from './PowertrainDays';

/**
 * Serves as the key into the settings and as the first argument of the update action, so reading
 * and writing can't drift apart.
 */
const type = 'cloudUpdateIntervalBattery';

const SelectHourMinute = () => {
  const dispatch = useAppDispatch();
  const { hour, minute } = useAppSelector(state => selectSettings(state)[type]);
  // One pick becomes two actions: 07:05 sends 7 under 'startHour' and then 5 under 'endMinute',
  // the keys of the action that operating hours use too.
  const pick = (time: Date) => {
    dispatch(PowertrainActions.updateOperatingHoursAndCUI(type, 'startHour', time.getHours()));
    dispatch(PowertrainActions.updateOperatingHoursAndCUI(type, 'endMinute', time.getMinutes()));
  };
  return (
    <VTHStack style={styles.time}>
      <VTText>Hour</VTText>
      {/* Only hour and minute count. On the day when clocks change, some of them don't exist. */}
      <VTTimePicker
        initialDate={new Date(2020, 0, 1, hour, minute)}
        onTimeChange={pick}
        testID={PowertrainTestIDs.SELECT_HOUR_MIN}
      />
      <VTText>Minutes</VTText>
    </VTHStack>
  );
};

/** When the sensors send their data to the cloud. */
export const CloudUpdateInterval = ({ testID }: { testID: string }) => (
  <SheetScrollView contentContainerStyle={styles.content}>
    <PowertrainDays type={type} testID={testID} />
    <SelectHourMinute />
  </SheetScrollView>
);

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, paddingBottom: 40 },
  time: { alignItems: 'center', gap: 4 },
});
