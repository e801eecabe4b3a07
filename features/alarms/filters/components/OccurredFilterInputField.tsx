import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { useAppSelector } from '@/core/store';
import { selectAlarmList } from '../../selectors';
import { AlarmsFilterScreenComponentsTestIDs } from '../../testIds';
import { useAlarmFilterContext } from '../context';

const mostOccurrences = 9999;

export const OccurredFilterInputField = () => {
  const { modifyFilter } = useAlarmFilterContext();
  const { occurredGreaterThanCount: count } = useAppSelector(selectAlarmList).alarmFilters;
  // The field keeps its own text. Only when the count changes elsewhere, a new key makes it start again from that
  // count.
  const [field, setField] = useState({ told: count, start: count, key: 0 });
  if (count !== field.told) setField({ told: count, start: count, key: field.key + 1 });
  const take = (next: number) => {
    setField(now => ({ ...now, told: next }));
    modifyFilter('occurredGreaterThanCount', next);
  };
  return (
    <VTView style={styles.field}>
      <VTFieldLabelText label="Occurred" />
      <VTNumberInput
        labelText="Greater than: "
        labelToTheSide
        key={field.key}
        inputValue={field.start}
        setInputValueNum={take}
        realtimeValueChangeCallback
        minValue={0}
        maxValue={mostOccurrences}
        textInputStyle={styles.number}
        testID={AlarmsFilterScreenComponentsTestIDs.OCCURRED_FILTER_FIELD}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({ field: { marginTop: 12 }, number: { maxWidth: 50, textAlign: 'center' } });
