/*
 * Draws a bordered box with a title above whatever children it is given; it holds no state, and
 * the gap in its style spaces the title and the children, so they need no margins of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/** Settings that belong together, under their title. */
export const SettingsBox = ({ title, children }: { title: string; children: ReactNode }) => (
  <VTView style={styles.box}>
    <VTText fontWeight="semiBold" color={Colors.primary}>
      {title}
    </VTText>
    {children}
  </VTView>
);

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: Colors.borderGrey, borderRadius: cardBorderRadius, padding: 12, gap: 8 },
});
