import { StyleSheet } from 'react-native';
import { VTScrollView, type VTScrollViewProps } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';

/** For contents with fields. A browser brings the field that is filled in into view itself. */
export const VTKeyboardAvoidingScrollView = (props: VTScrollViewProps) => (
  <VTView style={styles.fill}>
    <VTScrollView {...props} />
  </VTView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
