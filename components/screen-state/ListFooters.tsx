// What stands below the last row of a list.
import { StyleSheet } from 'react-native';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTNoRecords } from './VTNoRecords';

export type PaginatedListFooterProps = { footerText: string; isShowSpinner?: boolean };

/** While the next page loads. */
export const PaginatedListFooter = ({ footerText, isShowSpinner }: PaginatedListFooterProps) => (
  <VTView style={styles.row}>
    <VTNoRecords customMessage={footerText} fontSize="h4" textStyle={styles.text} />
    {isShowSpinner ? <VTSpinner size="small" /> : null}
  </VTView>
);

/** Marks the end of a list. */
export const ListFooterDot = ({ paddingBottom = 100 }: { paddingBottom?: number }) => (
  <VTView style={[styles.end, { paddingBottom }]}>
    <VTView style={styles.dot} />
  </VTView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { color: Colors.disabledText },
  end: { alignItems: 'center', paddingTop: 12 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.disabledButton },
});
