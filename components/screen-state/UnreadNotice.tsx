import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';

/** Says above a screen's content what is missing from it, and asks for it again. */
export const UnreadNotice = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <VTHStack style={styles.notice}>
    <VTText style={styles.text}>{text}</VTText>
    <VTButton onPress={onRetry}>Retry</VTButton>
  </VTHStack>
);

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    margin: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: Colors.background,
  },
  text: { flexShrink: 1 },
});
