// Backdrop and cards of the app-wide modal.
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
  onBackdropPress: () => void;
}

const usePadding = (): ViewStyle => {
  const insets = useContext(SafeAreaInsetsContext);
  if (useOrientation() === 'PORTRAIT') return { paddingVertical: '10%' };
  // Counted from the width, which is the longer side here.
  return {
    paddingTop: '2%',
    paddingBottom: isSmallDevice ? 0 : '2%',
    paddingLeft: insets?.left,
    paddingRight: insets?.right,
  };
};

/** One that is covered by another keeps what was typed into it. */
export const DialogCard = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => (
  <VTView style={[styles.card, commonStyles.shadowStyle, isCovered && styles.covered]}>{children}</VTView>
);

export const SpinnerFrame = ({ children }: { children: ReactNode }) => (
  <VTView style={styles.spinner}>{children}</VTView>
);

export const VTModalFrame = ({ children, onBackdropPress }: Props) => (
  <VTKeyboardAvoidingView>
    {/* Behind the card, not around it: a press on the dialog itself never reaches the backdrop. */}
    <Pressable style={styles.backdrop} onPress={onBackdropPress} testID="MODAL/BACKDROP" accessible={false} />
    <VTView pointerEvents="box-none" style={[styles.screen, usePadding()]}>
      {children}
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
  covered: { display: 'none' },
  spinner: { maxWidth: '80%', borderRadius: 10, overflow: 'hidden' },
});
