import type { StyleProp, ViewStyle } from 'react-native';
import { ActivityIndicator } from 'react-native-paper';

export type VTSpinnerProps = {
  animating?: boolean;
  style?: StyleProp<ViewStyle>;
  color?: string;
  size?: number | 'small' | 'large';
};

export const VTSpinner = (props: VTSpinnerProps) => <ActivityIndicator {...props} />;
