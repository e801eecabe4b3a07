/*
 * Draws a card with a message beside either an alert picture or, while something is in progress, a
 * spinner. Whatever the caller nests inside appears below that row. The phone also gives an error
 * vibration when the card reports a problem and not mere progress.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { VTHapticFeedback } from '@/components/theme/haptics';

interface BLELocationErrorCardProps {
  message: string;
  isProgress?: boolean;
  children?: ReactNode;
}

export const BLELocationErrorCard = ({ message, isProgress = false, children }: BLELocationErrorCardProps) => {
  useEffect(() => {
    // Runs when the card appears and when progress turns into a problem. A new message in the same
    // card does not vibrate again; a card that is mounted anew does.
    if (!isProgress) VTHapticFeedback.error();
  }, [isProgress]);
  return (
    <VTView style={[styles.card, commonStyles.shadowStyle]}>
      <VTHStack style={styles.row}>
        {isProgress ? (
          <VTSpinner size={20} color={Colors.primary} />
        ) : (
          <VTImage source={pictures.alert} style={styles.picture} />
        )}
        <VTText style={styles.message}>{message}</VTText>
      </VTHStack>
      {children}
    </VTView>
  );
};

/**
 * The message takes the width left beside the picture, so long text wraps and the card grows
 * beyond its minimum height.
 */
const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 560,
    minHeight: 62,
    alignSelf: 'center',
    justifyContent: 'center',
    marginBottom: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: cardBorderRadius,
    backgroundColor: Colors.background,
  },
  row: { alignItems: 'center' },
  picture: { width: 22, height: 22, resizeMode: 'contain' },
  message: { flex: 1, paddingStart: 12 },
});
