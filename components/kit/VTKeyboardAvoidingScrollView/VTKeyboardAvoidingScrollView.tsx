import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { VTScrollView, type VTScrollViewProps } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';

export const VTKeyboardAvoidingScrollView = (props: VTScrollViewProps) => (
  <KeyboardAvoidingView style={styles.fill} behavior={Platform.OS === 'ios' ? 'padding' : 'height'}>
    <VTView style={styles.fill}>
      <VTScrollView {...props} />
    </VTView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
