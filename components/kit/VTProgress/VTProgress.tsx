import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ProgressBar } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';

// "value" goes from 0 to 1; "indeterminate" shows a moving bar without one.
export type VTProgressProps = { value?: number; indeterminate?: boolean; color?: string; style?: StyleProp<ViewStyle> };

export const VTProgress = ({ value = 0, indeterminate, color = Colors.primary, style }: VTProgressProps) => {
  if (indeterminate) return <ProgressBar indeterminate color={color} style={[styles.track, style]} />;
  // Drawn at once: the library's bar slides to each value, which costs a countdown every single frame.
  const percent = Math.round(Math.min(1, Math.max(0, value)) * 1000) / 10;
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={[styles.track, styles.still, style]}
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  track: { backgroundColor: Colors.backgroundTertiary },
  still: { height: 4, overflow: 'hidden' },
  fill: { height: '100%' },
});
