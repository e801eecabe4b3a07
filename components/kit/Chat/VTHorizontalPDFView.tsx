// A source of an answer: its first page beside its name.
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { LoadingPicture } from '@/components/kit/LoadingPicture/LoadingPicture';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { extractPDFName } from '@/core/utils/urls';
import { openPDFViewer } from './pdfActions';
import { PDFBubbleMessageText } from './PDFBubbleMessageText';
import type { PDFData } from './types';
import { bubbleTextStyles } from './VTChatBubble';

/**
 * Shows two touch targets for one document: the page opens it, and the row beside it holds the
 * name and the download button. The name opens the document only if there is no thumbnailURL,
 * since PDFBubbleMessageText disables its text otherwise.
 */
export const VTHorizontalPDFView = ({ currentMessagePDFData: pdf }: { currentMessagePDFData?: PDFData }) => {
  // Has to stay above the return for missing data, so the hooks run in the same order on each
  // render.
  const navigation = useSafeNavigation();
  if (!pdf) return <VTNoRecords customMessage="This source has invalid PDF data" textStyle={styles.invalid} />;
  const open = () => {
    VTHapticFeedback.soft();
    openPDFViewer(navigation, pdf);
  };
  // Taken from the download link and not from a message text, and cut after two lines.
  const name = () => (
    <VTText style={[bubbleTextStyles.text, bubbleTextStyles.left]} numberOfLines={2}>
      {extractPDFName(pdf.downloadLink ?? '')}
    </VTText>
  );
  // The side is fixed to left, which selects the colours for a light row, and
  // isInlineWithThumbnail drops the PDF icon because the page already stands there.
  return (
    <VTView style={styles.row}>
      <TouchableOpacity
        onPress={open}
        accessibilityRole="imagebutton"
        accessibilityLabel="FEATURES/CHAT/PDF_SOURCE"
        testID="FEATURES/CHAT/PDF_SOURCE"
      >
        <LoadingPicture uri={pdf.thumbnailURL ?? ''} style={styles.page} />
      </TouchableOpacity>
      <VTView style={styles.text}>
        <PDFBubbleMessageText
          currentMessagePDFData={pdf}
          currentBubblePosition="left"
          renderMessageText={name}
          isInlineWithThumbnail
        />
      </VTView>
    </VTView>
  );
};

/**
 * The page has a fixed size and the text takes the remaining width, so the names of several
 * sources start at the same distance from the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 4 },
  invalid: { color: Colors.error },
  page: { width: 120, height: 75, borderRadius: 8, backgroundColor: Colors.background },
  text: { flex: 1, paddingEnd: 8 },
});
