import { StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import type { VTViewProps } from '@/components/kit/VTView/VTView';

/** Its contents end where the keyboard begins. The toolkit's own view leaves a gap on Android once the keyboard is gone. */
export const VTKeyboardAvoidingView = ({ style, ...rest }: VTViewProps) => (
  <KeyboardAvoidingView {...rest} behavior="padding" automaticOffset style={[styles.fill, style]} />
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
