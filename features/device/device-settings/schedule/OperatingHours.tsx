import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/component';
import { VTButton, VTText } from '@/components/core';
import { daysOfWeek } from '@/core/records/weekdays';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { CurrentNewSensorSettingsActions as Actions, SensorSettingsModules } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { DaysSelectionDeviceSettings } from './DaysSelectionDeviceSettings';
import { HourRangePicker } from './HourRangePicker';

const { OperatingHours: module } = SensorSettingsModules;

/** The hours and days in which the machine runs. */
export const OperatingHours = ({ testID }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const hours = useAppSelector(state => selectWorkingCopy(state)?.profile_objects.cloud_configuration.operating_hours);
  const setHour = (key: 'start' | 'end', hour: number | string) =>
    dispatch(Actions.modifyOperatingHoursSettings(module, key, Number(hour)));
  const setDefault = () => {
    // The end first: logging hours are fitted into each range on the way.
    setHour('end', 23);
    setHour('start', 0);
    dispatch(Actions.resetDaysSettings(module, daysOfWeek));
  };
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <VTButton onPress={setDefault} style={styles.button}>
        Set Default
      </VTButton>
      <DaysSelectionDeviceSettings module={module} testID={testID} />
      <VTText fontWeight="medium">Hour Range</VTText>
      <HourRangePicker
        from={String(hours?.start ?? '')}
        to={String(hours?.end ?? '')}
        onFromChange={hour => setHour('start', hour)}
        onToChange={hour => setHour('end', hour)}
        testID={testID}
      />
    </SheetScrollView>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16, paddingBottom: 40 },
  button: { alignSelf: 'flex-end' },
});
