import type { StyleProp, ViewStyle } from 'react-native';
import { ProgressBar } from 'react-native-paper';

// "value" goes from 0 to 1; "indeterminate" shows a moving bar without one.
export type VTProgressProps = { value?: number; indeterminate?: boolean; color?: string; style?: StyleProp<ViewStyle> };

export const VTProgress = ({ value, indeterminate, color, style }: VTProgressProps) => (
  <ProgressBar progress={value} indeterminate={indeterminate} color={color} style={style} />
);
