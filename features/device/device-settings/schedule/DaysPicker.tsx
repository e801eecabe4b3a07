// Seven round buttons, one for each day of the week.
import { memo, useCallback } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/utility';
import { daysOfWeek } from '@/core/records/weekdays';

interface DaysPickerProps {
  selected: readonly string[];
  /** Hand in handlers that stay the same: then a press draws its own day again and nothing else. */
  onDayPress: (day: string) => void;
  onAllPress: (isSelected: boolean) => void;
  /** Shown while no day is selected. */
  emptyText: string;
  testID?: string;
  dayTestID: (day: string) => string;
}

const TextButton = ({ text, onPress, testID }: { text: string; onPress: () => void; testID: string }) => (
  <Pressable onPress={onPress} role="button" testID={testID} aria-label={testID} style={styles.textButton}>
    <VTText color={Colors.primary} fontWeight="medium">
      {text}
    </VTText>
  </Pressable>
);

const AllOrNone = memo(({ onPress, testID }: { onPress: DaysPickerProps['onAllPress']; testID: string }) => {
  const selectAll = () => {
    VTHapticFeedback.light();
    onPress(true);
  };
  const clearAll = () => {
    VTHapticFeedback.warning();
    onPress(false);
  };
  return (
    <VTHStack style={styles.allOrNone}>
      <TextButton text="Select All" onPress={selectAll} testID={`${testID}/SELECT_ALL`} />
      <VTText color={Colors.borderGrey}>|</VTText>
      <TextButton text="Clear All" onPress={clearAll} testID={`${testID}/CLEAR_ALL`} />
    </VTHStack>
  );
});

interface DayButtonProps {
  day: string;
  isSelected: boolean;
  onPress: (day: string) => void;
  testID: string;
}

const DayButton = memo(({ day, isSelected, onPress, testID }: DayButtonProps) => (
  <Pressable
    onPress={() => onPress(day)}
    role="checkbox"
    aria-checked={isSelected}
    testID={testID}
    aria-label={testID}
    style={[styles.day, isSelected && styles.selectedDay]}
  >
    <VTText fontSize="h5" fontWeight="medium" color={isSelected ? Colors.secondaryText : Colors.primaryVariant}>
      {day}
    </VTText>
  </Pressable>
));

export const DaysPicker = (props: DaysPickerProps) => {
  const { selected, onDayPress, testID = '', dayTestID } = props;
  const press = useCallback(
    (day: string) => {
      VTHapticFeedback.tap();
      onDayPress(day);
    },
    [onDayPress],
  );
  return (
    <VTView>
      <VTText fontWeight="medium">Select the day(s) of week</VTText>
      <AllOrNone onPress={props.onAllPress} testID={testID} />
      <VTHStack style={styles.days}>
        {daysOfWeek.map(day => (
          <DayButton key={day} day={day} isSelected={selected.includes(day)} onPress={press} testID={dayTestID(day)} />
        ))}
      </VTHStack>
      <VTErrorText error={selected.length === 0 ? props.emptyText : undefined} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  allOrNone: { alignItems: 'center', gap: 12 },
  textButton: { minHeight: 44, justifyContent: 'center' },
  days: { justifyContent: 'space-between', maxWidth: 440 },
  day: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: Colors.primaryVariant,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedDay: { backgroundColor: Colors.primaryVariant },
});
