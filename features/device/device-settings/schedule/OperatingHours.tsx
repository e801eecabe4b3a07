/*
 * Lets the user choose the days and the hour range in which the machine runs. Nothing is held in
 * component state: the hours are read from the working copy of the settings in the store, and each
 * choice is dispatched as an action, so the picker shows a new hour once the store has taken it.
 * The button that sets the default goes through the same hour action as the picker.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { daysOfWeek } from '@/core/records/weekdays';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysSelectionDeviceSettings } from './DaysSelectionDeviceSettings';
import { HourRangePicker } from './HourRangePicker';

const { OperatingHours: module } = SensorSettingsModules;
/**
 * The picker hands over strings and the default button numbers, so both are made numbers here: '6'
 * and 6 both arrive as 6.
 */
const setHour = (key: 'start' | 'end', hour: number | string) =>
  Actions.modifyOperatingHoursSettings(module, key, Number(hour));

/**
 * Gives an empty string until there is a working copy. The ?? matters for midnight: hour 0 is kept
 * and becomes '0', where || would have blanked it.
 */
const useHour = (key: 'start' | 'end') =>
  useAppSelector(state =>
    String(selectWorkingCopy(state)?.profile_objects.cloud_configuration.operating_hours[key] ?? ''),
  );

/**
 * Kept apart from OperatingHours so that a change of hour draws the picker again without that
 * component having to subscribe to the hours.
 */
const SelectHourRange = ({ testID }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const setStart = useCallback((hour: string) => dispatch(setHour('start', hour)), [dispatch]);
  const setEnd = useCallback((hour: string) => dispatch(setHour('end', hour)), [dispatch]);
  return (
    <HourRangePicker
      from={useHour('start')}
      to={useHour('end')}
      onFromChange={setStart}
      onToChange={setEnd}
      testID={testID}
    />
  );
};

/** The hours and days in which the machine runs. */
export const OperatingHours = ({ testID }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const setDefault = () => {
    // The end first: each step fits the logging hours into the present range, and an early end would remove some of
    // them.
    dispatch(setHour('end', 23));
    // Together with the end at 23 this covers the whole day, so no logging hour lies outside the
    // range.
    dispatch(setHour('start', 0));
    dispatch(Actions.resetDaysSettings(module, daysOfWeek));
  };
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <VTButton onPress={setDefault} style={styles.button}>
        Set Default
      </VTButton>
      <DaysSelectionDeviceSettings module={module} testID={testID} />
      <VTText fontWeight="medium">Hour Range</VTText>
      <SelectHourRange testID={testID} />
    </SheetScrollView>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, paddingBottom: 40 },
  button: { alignSelf: 'flex-end' },
});
