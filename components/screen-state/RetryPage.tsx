import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/** For a failure that a toast has told of and that nothing else asks about again: without it only a restart would help. */
export const RetryPage = ({ onRetry }: { onRetry: () => void }) => (
  <VTView style={styles.page}>
    <VTButton onPress={onRetry}>Retry</VTButton>
  </VTView>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backgroundSecondary },
});
