/*
 * Lays out the samples that a caller passes as children below a grey title: in a column by
 * default, or with isRow side by side, wrapping onto new lines so that many small ones fit a
 * narrow window.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

type SampleProps = { title: string; isRow?: boolean; children: ReactNode };

// One component in its states, under its name.
export const Sample = ({ title, isRow, children }: SampleProps) => (
  <VTView>
    <VTText fontSize="h4" fontWeight="medium" color={Colors.disabledText} style={styles.title}>
      {title}
    </VTText>
    <VTView style={isRow ? styles.row : styles.column}>{children}</VTView>
  </VTView>
);

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  column: { gap: 8 },
});
