import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ActivityIndicator } from 'react-native-paper';
import { useIsAppSpinnerTurning } from '@/core/feedback/appSpinner';

export type VTSpinnerProps = {
  animating?: boolean;
  style?: StyleProp<ViewStyle>;
  color?: string;
  size?: number | 'small' | 'large';
};

export const VTSpinner = ({ style, ...rest }: VTSpinnerProps) => {
  const isOneTooMany = useIsAppSpinnerTurning();
  return <ActivityIndicator {...rest} style={[style, isOneTooMany && styles.unseen]} />;
};

// Keeps its place.
const styles = StyleSheet.create({ unseen: { opacity: 0 } });
