import { StyleSheet } from 'react-native';
import { sheetScrollComponent as SheetScrollView } from '@/components/component';
import { VTText } from '@/components/core';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { HourRangePicker } from '@/features/device/device-settings/views';
import { PowertrainActions } from '../form/actions';
import { selectSettings } from '../selectors';
import { PowertrainDays } from './PowertrainDays';

const type = 'operatingHours';

/** The hours and days in which the machine runs. */
export const OperatingHours = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  const { start, end } = useAppSelector(state => selectSettings(state)[type]);
  const set = (key: 'startHour' | 'endMinute') => (hour: string) =>
    dispatch(PowertrainActions.updateOperatingHoursAndCUI(type, key, hour));
  return (
    <SheetScrollView contentContainerStyle={styles.content}>
      <PowertrainDays type={type} testID={testID} />
      <VTText fontWeight="medium">Hour Range</VTText>
      <HourRangePicker
        from={String(start)}
        to={String(end)}
        onFromChange={set('startHour')}
        onToChange={set('endMinute')}
        testID={testID}
      />
    </SheetScrollView>
  );
};

const styles = StyleSheet.create({ content: { padding: 16, gap: 16, paddingBottom: 40 } });
