import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { VTHapticFeedback } from '@/components/theme/haptics';

interface SeverityIndicatorProps {
  /** A severity, or "ALERT_ALL" for the total. */
  type: string;
  label: string;
  color: string;
  count: number | string;
  isLoading: boolean;
  /** Where severities can be chosen; elsewhere it only counts. */
  pressableProps?: { isSelected: boolean; onPress: (type: string) => void };
}

const lookOf = (color: string, pressable: SeverityIndicatorProps['pressableProps']) => {
  if (!pressable) return { fill: color, border: undefined, text: Colors.secondaryText };
  return pressable.isSelected
    ? { fill: color, border: `${Colors.background}80`, text: Colors.secondaryText }
    : { fill: Colors.background, border: color, text: color };
};

export const SeverityIndicator = (props: SeverityIndicatorProps) => {
  const { type, label, color, count, isLoading, pressableProps } = props;
  const look = lookOf(color, pressableProps);
  const press = () => {
    VTHapticFeedback.tap();
    pressableProps?.onPress(type);
  };
  return (
    <VTView style={styles.column}>
      <TouchableOpacity
        activeOpacity={0.6}
        disabled={!pressableProps}
        onPress={press}
        style={[
          styles.circle,
          commonStyles.shadowStyle,
          { backgroundColor: look.fill },
          look.border ? { borderWidth: 2, borderColor: look.border } : null,
        ]}
        testID={`SEVERITY/${type}`}
        aria-label={`${label}: ${count}`}
      >
        {isLoading ? (
          <VTSpinner size={20} color={Colors.background} />
        ) : (
          <VTText fontSize="h2" fontWeight="semiBold" color={look.text}>
            {count}
          </VTText>
        )}
      </TouchableOpacity>
      <VTText fontSize="h4" style={styles.label}>
        {label}
      </VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  circle: {
    minWidth: 62,
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { marginTop: 5, textAlign: 'center' },
});
