import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { formatDate } from '@/core/utils/formatDate';

export type VTDateTimeFieldProps = {
  onPress?: () => void;
  startDateTime: Date;
  endDateTime?: Date;
  isTimeDisplayed?: boolean;
  // Invisible, but keeps its place.
  hidden?: boolean;
  disabled?: boolean;
  disabledOpacity?: number;
  isTwoLine?: boolean;
  dateFormatStr?: string;
  timeFormatStr?: string;
  testID?: string;
};

/** Of two dates in one year only the second names it, which leaves them more room on a phone. */
const textsOf = (start: Date, end: Date | undefined, pattern: string): string[] => {
  if (!end) return [formatDate(start, pattern)];
  const isOneYear = start.getFullYear() === end.getFullYear();
  return [`${formatDate(start, isOneYear ? pattern.replace(/ Y+/, '') : pattern)} -`, formatDate(end, pattern)];
};

/** The chosen period as a small pill that opens the dialog. */
export const VTDateTimeField = (props: VTDateTimeFieldProps) => {
  const {
    startDateTime,
    endDateTime,
    hidden = false,
    disabled = false,
    disabledOpacity = 0.2,
    isTwoLine = false,
    testID,
  } = props;
  const { dateFormatStr = 'D MMM YYYY', timeFormatStr = 'h:mm A' } = props;
  const pattern = `${dateFormatStr}${props.isTimeDisplayed ? ` | ${timeFormatStr}` : ''}`;
  const opacity = hidden ? 0 : disabled ? disabledOpacity : 1;
  return (
    <VTView style={[styles.row, { opacity }]} pointerEvents={hidden ? 'none' : 'auto'}>
      <VTIcon type="MaterialCommunityIcons" name="calendar-month-outline" size={20} color={Colors.darkGrey} />
      <TouchableOpacity
        activeOpacity={0.4}
        onPress={props.onPress}
        disabled={hidden || disabled}
        hitSlop={6}
        style={[styles.pill, isTwoLine && styles.tightPill]}
        testID={testID}
        accessibilityLabel={testID}
        accessibilityRole="button"
      >
        {textsOf(startDateTime, endDateTime, pattern).map(text => (
          <VTText key={text} fontSize="h4" style={isTwoLine && styles.narrow}>
            {text}
          </VTText>
        ))}
      </TouchableOpacity>
    </VTView>
  );
};

const styles = StyleSheet.create({
  // On narrow phones the text wraps, and what stands beside the field stays on the screen.
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  pill: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 4,
    flexShrink: 1,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 16,
    paddingHorizontal: 12,
    paddingVertical: 7,
    backgroundColor: Colors.background,
  },
  tightPill: { paddingVertical: 0 },
  narrow: { maxWidth: 80 },
});
