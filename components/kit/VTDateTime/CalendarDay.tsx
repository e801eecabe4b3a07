import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { formatDate } from '@/core/utils/formatDate';

type CalendarDayProps = {
  day: Date;
  isSelected: boolean;
  isToday: boolean;
  isDisabled: boolean;
  onPress: (day: Date) => void;
};

export const CalendarDay = ({ day, isSelected, isToday, isDisabled, onPress }: CalendarDayProps) => {
  const press = () => {
    VTHapticFeedback.tap();
    onPress(day);
  };
  return (
    <TouchableOpacity
      onPress={press}
      disabled={isDisabled}
      hitSlop={3}
      style={[styles.day, isToday && styles.today, isSelected && styles.selected]}
      accessibilityLabel={formatDate(day, 'D MMM YYYY')}
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected, disabled: isDisabled }}
    >
      <VTText color={isSelected ? Colors.secondaryText : isDisabled ? Colors.disabledButton : Colors.primaryText}>
        {String(day.getDate())}
      </VTText>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  day: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  today: { backgroundColor: Colors.calendarGrey },
  selected: { backgroundColor: Colors.secondary },
});
