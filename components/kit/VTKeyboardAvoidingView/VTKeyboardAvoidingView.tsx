import { StyleSheet } from 'react-native';
import { VTView, type VTViewProps } from '@/components/kit/VTView/VTView';

/** Its contents end where the keyboard begins. A browser makes that room itself. */
export const VTKeyboardAvoidingView = ({ style, ...rest }: VTViewProps) => (
  <VTView {...rest} style={[styles.fill, style]} />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
