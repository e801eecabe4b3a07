/*
 * Edits the days and the hour range of the operating hours in a scrolling sheet. Values come from
 * the form's settings, and each pick goes straight back as an action, with no draft kept here.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTText } from '@/components/kit/VTText/VTText';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { HourRangePicker } from '@/features/device/device-settings/views';
import { PowertrainActions } from '../form/actions';
import { selectSettings } from '../selectors';
import { PowertrainDays } from './PowertrainDays';

const type = 'operatingHours';
/**
 * Both ends of the range are whole hours, although the key for the second one is 'endMinute'. The
 * hour is passed on as the string the picker gives.
 */
const setHour = (key: 'startHour' | 'endMinute', hour: string) =>
  PowertrainActions.updateOperatingHoursAndCUI(type, key, hour);

/** The hours and days in which the machine runs. */
export const OperatingHours = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  const { start, end } = useAppSelector(state => selectSettings(state)[type]);
  // Kept stable between renders, so the picker gets the same handlers while only the hours change.
  const setStart = useCallback((hour: string) => dispatch(setHour('startHour', hour)), [dispatch]);
  const setEnd = useCallback((hour: string) => dispatch(setHour('endMinute', hour)), [dispatch]);
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <PowertrainDays type={type} testID={testID} />
      <VTText fontWeight="medium">Hour Range</VTText>
      <HourRangePicker
        from={String(start)}
        to={String(end)}
        onFromChange={setStart}
        onToChange={setEnd}
        testID={testID}
      />
    </SheetScrollView>
  );
};

const styles = StyleSheet.create({ content: { padding: 16, gap: 16, paddingBottom: 40 } });
