// From which hour to which: two wheels.
import { StyleSheet } from 'react-native';
import { VTPicker } from '@/components/kit/VTPicker/VTPicker';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { hoursFrom, hoursTo } from '../options/choices';

interface HourRangePickerProps {
  /** Empty while not known: the wheels then wait. */
  from: string;
  to: string;
  onFromChange: (hour: string) => void;
  onToChange: (hour: string) => void;
  testID?: string;
}

export const HourRangePicker = ({ from, to, onFromChange, onToChange, testID = '' }: HourRangePickerProps) => {
  const isEmptyRange = from !== '' && to !== '' && Number(from) >= Number(to);
  return (
    <VTView>
      <VTHStack style={styles.row}>
        <VTText>From</VTText>
        <VTPicker selectedValue={from} onValueChange={onFromChange} pickerData={hoursFrom} testID={`${testID}/FROM`} />
        <VTText>To</VTText>
        <VTPicker selectedValue={to} onValueChange={onToChange} pickerData={hoursTo} testID={`${testID}/TO`} />
      </VTHStack>
      <VTErrorText error={isEmptyRange ? 'From should be less than To' : undefined} />
    </VTView>
  );
};

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: 12 } });
