// Backdrop and card of the app-wide modal.
import { type ReactNode, useContext } from 'react';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isSmallDevice, isTablet } from '@/components/theme/metrics';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTKeyboardAvoidingView } from '@/components/kit/VTKeyboardAvoidingView/VTKeyboardAvoidingView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';

interface Props {
  children: ReactNode;
  isCard: boolean;
  onBackdropPress: () => void;
}

const usePadding = (): ViewStyle => {
  const insets = useContext(SafeAreaInsetsContext);
  if (useOrientation() === 'PORTRAIT') return { paddingVertical: '10%' };
  return {
    paddingTop: '4%',
    paddingBottom: isSmallDevice ? 0 : '4%',
    paddingLeft: insets?.left,
    paddingRight: insets?.right,
  };
};

export const VTModalFrame = ({ children, isCard, onBackdropPress }: Props) => (
  <VTKeyboardAvoidingView>
    {/* Behind the card, not around it: a press on the dialog itself never reaches the backdrop. */}
    <Pressable style={styles.backdrop} onPress={onBackdropPress} testID="MODAL/BACKDROP" accessible={false} />
    <VTView pointerEvents="box-none" style={[styles.screen, usePadding()]}>
      <VTView style={isCard ? [styles.card, commonStyles.shadowStyle] : styles.spinner}>{children}</VTView>
    </VTView>
  </VTKeyboardAvoidingView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: Colors.backdrop },
  card: {
    maxWidth: isTablet ? '50%' : '90%',
    maxHeight: '100%',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.backgroundSecondary,
  },
  spinner: { maxWidth: '80%', borderRadius: 10, overflow: 'hidden' },
});
