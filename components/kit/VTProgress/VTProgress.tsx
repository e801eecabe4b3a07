import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { MovingBar } from './MovingBar';

// "value" goes from 0 to 1; "indeterminate" shows a moving bar without one.
export type VTProgressProps = { value?: number; indeterminate?: boolean; color?: string; style?: StyleProp<ViewStyle> };

// Not the library's bar: it slides to each value, which costs a countdown every single frame, and one that is gone before
// it was measured goes on moving for ever.
export const VTProgress = ({ value = 0, indeterminate, color = Colors.primary, style }: VTProgressProps) => {
  const fill = [styles.fill, { backgroundColor: color }];
  if (indeterminate)
    return (
      <View role="progressbar" aria-busy style={[styles.track, style]}>
        <MovingBar style={fill} />
      </View>
    );
  const percent = Math.round(Math.min(1, Math.max(0, value)) * 1000) / 10;
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percent)}
      style={[styles.track, style]}
    >
      <View style={[fill, { width: `${percent}%` }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  track: { height: 4, overflow: 'hidden', backgroundColor: Colors.backgroundTertiary },
  fill: { height: '100%' },
});
