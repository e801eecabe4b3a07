import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTNoRecords } from './VTNoRecords';

/** For a failure that nothing else asks about again: without it only a restart would help. */
export const RetryPage = ({ onRetry }: { onRetry: () => void }) => (
  <VTView style={styles.page}>
    {/* The text names no cause: the toast that did so has gone by the time the user looks. */}
    <VTNoRecords customMessage="This could not be loaded." />
    <VTButton onPress={onRetry}>Retry</VTButton>
  </VTView>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backgroundSecondary },
});
