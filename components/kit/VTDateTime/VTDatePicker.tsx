// A calendar of one month. Days outside the limits are grey and can't be chosen.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { customThemePaper } from '@/components/theme/theme';
import { formatDate } from '@/core/utils/formatDate';
import { CalendarDay } from './CalendarDay';
import { isDayWithin, isMonthWithin, isSameDay, monthOf, movedMonth, weekdays, weeksOf } from './month';
import { makeStyles } from './styles';

export type VTDatePickerProps = {
  onDateSelected: (day: Date) => void;
  initialDate: Date;
  minDate: Date;
  maxDate: Date;
};

const look = makeStyles(customThemePaper);
const dayHeight = 40;

export const VTDatePicker = ({ onDateSelected, initialDate, minDate, maxDate }: VTDatePickerProps) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const chosen = monthOf(initialDate);
  const [shown, setShown] = useState({ month: chosen, follows: chosen });
  // A newly chosen day brings its month into view.
  const isStale = shown.follows.year !== chosen.year || shown.follows.month !== chosen.month;
  const month = isStale ? chosen : shown.month;
  const turnTo = (next: typeof month) => setShown({ month: next, follows: chosen });
  const before = movedMonth(month, -1);
  const after = movedMonth(month, 1);
  const [today] = useState(() => new Date());

  return (
    <VTView style={[styles.calendar, { width: isTablet ? 450 : isLandscape ? 320 : '100%' }]}>
      <VTView style={styles.title}>
        <VTIconButton
          icon="chevron-left"
          iconColor={Colors.primaryVariant}
          disabled={!isMonthWithin(before, minDate, maxDate)}
          onPress={() => turnTo(before)}
          testID="CALENDAR/PREVIOUS_MONTH"
        />
        <VTText fontWeight="medium">{formatDate(new Date(month.year, month.month, 1), 'MMM YYYY')}</VTText>
        <VTIconButton
          icon="chevron-right"
          iconColor={Colors.primaryVariant}
          disabled={!isMonthWithin(after, minDate, maxDate)}
          onPress={() => turnTo(after)}
          testID="CALENDAR/NEXT_MONTH"
        />
      </VTView>
      <VTView style={styles.week}>
        {weekdays.map((name, place) => (
          <VTView key={place} style={styles.place}>
            <VTText style={look.weekday}>{name}</VTText>
          </VTView>
        ))}
      </VTView>
      <VTView style={styles.weeks}>
        {weeksOf(month).map((week, row) => (
          <VTView key={row} style={styles.week}>
            {week.map((day, place) => (
              <VTView key={place} style={styles.place}>
                {day ? (
                  <CalendarDay
                    day={day}
                    isSelected={isSameDay(day, initialDate)}
                    isToday={isSameDay(day, today)}
                    isDisabled={!isDayWithin(day, minDate, maxDate)}
                    onPress={onDateSelected}
                  />
                ) : null}
              </VTView>
            ))}
          </VTView>
        ))}
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 8, transform: [{ scale: 0.92 }] },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // Room for the longest month: the arrows stay under the finger that turns the months.
  weeks: { height: 6 * dayHeight },
  week: { flexDirection: 'row' },
  place: { flex: 1, height: dayHeight, alignItems: 'center', justifyContent: 'center' },
});
