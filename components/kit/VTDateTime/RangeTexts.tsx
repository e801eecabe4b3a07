// A range as text: labelled lines under the dialog's title, or short enough for the title itself.
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { customThemePaper } from '@/components/theme/theme';
import { formatDate } from '@/core/utils/formatDate';
import { makeStyles } from './styles';

export type VTLongDateTimeTextProps = { startDateTime: Date; endDateTime?: Date; isNotRangeSelection?: boolean };

const look = makeStyles(customThemePaper);

const LabelledTime = ({ label, time, isAligned }: { label: string; time: Date; isAligned: boolean }) => (
  <VTView style={styles.line}>
    <VTText style={[look.label, isAligned && styles.labelColumn]}>{label}</VTText>
    <VTText style={look.value}>{formatDate(time, 'D MMM YYYY  |  h:mm A')}</VTText>
  </VTView>
);

export const VTLongDateTimeText = ({
  startDateTime,
  endDateTime,
  isNotRangeSelection = false,
}: VTLongDateTimeTextProps) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  return (
    <VTView style={[styles.lines, isLandscape && styles.sideBySide]}>
      <LabelledTime
        label={isNotRangeSelection ? 'Selected: ' : 'From: '}
        time={startDateTime}
        isAligned={!isNotRangeSelection}
      />
      {isNotRangeSelection || !endDateTime ? null : <LabelledTime label="To: " time={endDateTime} isAligned />}
    </VTView>
  );
};

export type VTShortDateTimeTextProps = VTLongDateTimeTextProps & { viewStyle?: StyleProp<ViewStyle> };

export const VTShortDateTimeText = ({
  startDateTime,
  endDateTime,
  isNotRangeSelection,
  viewStyle,
}: VTShortDateTimeTextProps) => {
  const times = endDateTime && !isNotRangeSelection ? [startDateTime, endDateTime] : [startDateTime];
  return (
    <VTView style={viewStyle}>
      <VTText numberOfLines={1}>{times.map(time => formatDate(time, 'D MMM YY hh:mm A')).join(' - ')}</VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({
  lines: { padding: 16, gap: 4 },
  sideBySide: { flexDirection: 'row', gap: 24 },
  line: { flexDirection: 'row', gap: 6 },
  labelColumn: { width: 55 },
});
