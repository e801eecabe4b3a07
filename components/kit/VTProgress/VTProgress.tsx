import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ProgressBar } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';

// "value" goes from 0 to 1; "indeterminate" shows a moving bar without one.
export type VTProgressProps = { value?: number; indeterminate?: boolean; color?: string; style?: StyleProp<ViewStyle> };

export const VTProgress = ({ value, indeterminate, color, style }: VTProgressProps) => (
  <ProgressBar progress={value} indeterminate={indeterminate} color={color} style={[styles.track, style]} />
);

const styles = StyleSheet.create({ track: { backgroundColor: Colors.backgroundTertiary } });
