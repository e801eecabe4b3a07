// A document's line: its text opens it, the button saves it.
import { type ReactElement, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useAppDispatch } from '@/core/store';
import { onPDFDownloadPress, openPDFViewer } from './pdfActions';
import type { ChatSide, PDFData } from './types';

type PDFBubbleMessageTextProps = {
  currentMessagePDFData: PDFData;
  currentBubblePosition: ChatSide;
  /**
   * A function and not a string, so the caller keeps control of the text's style and line limit
   * while this row only places it.
   */
  renderMessageText: () => ReactElement | null;
  /**
   * Drops the PDF icon, for a caller that already shows the page beside the text. It doesn't
   * change what a press does; that depends on thumbnailURL.
   */
  isInlineWithThumbnail?: boolean;
};

/**
 * Two touch targets side by side: the text takes all the width that the round button leaves, so a
 * long name wraps instead of pushing the button out.
 */
export const PDFBubbleMessageText = (props: PDFBubbleMessageTextProps) => {
  const { currentMessagePDFData: pdf, currentBubblePosition, renderMessageText, isInlineWithThumbnail } = props;
  // Belongs to this row, so a download started here shows its spinner here and not on other
  // documents. Only onPDFDownloadPress gets the setter.
  const [isBusy, setIsBusy] = useState(false);
  const dispatch = useAppDispatch();
  const navigation = useSafeNavigation();
  // SpeechBubble fills the right side with Colors.primary and the left with
  // Colors.backgroundTertiary, so icon, border and spinner need a set of colours for each.
  const isRight = currentBubblePosition === 'right';
  // Reached only for a document without a thumbnail, since the touchable is disabled otherwise.
  const open = () => {
    VTHapticFeedback.soft();
    openPDFViewer(navigation, pdf);
  };
  return (
    <VTView style={styles.row}>
      {/* With a preview above, the preview opens the document. */}
      <TouchableOpacity
        activeOpacity={0.6}
        disabled={Boolean(pdf.thumbnailURL)}
        onPress={open}
        style={styles.open}
        accessibilityLabel="FEATURES/CHAT/OPEN_PDF"
        testID="FEATURES/CHAT/OPEN_PDF"
      >
        {isInlineWithThumbnail ? null : (
          <VTIcon
            type="MaterialIcons"
            name="picture-as-pdf"
            color={isRight ? Colors.lightPDFIconColor : Colors.pdfIconColor}
          />
        )}
        {renderMessageText()}
      </TouchableOpacity>
      <TouchableOpacity
        onPress={() => void onPDFDownloadPress(dispatch, setIsBusy, pdf)}
        style={[styles.download, { borderColor: isRight ? Colors.secondaryText : Colors.disabledText }]}
        accessibilityRole="button"
        accessibilityLabel="FEATURES/CHAT/DOWNLOAD_PDF"
        testID="FEATURES/CHAT/DOWNLOAD_PDF"
        hitSlop={5}
      >
        {isBusy ? (
          <VTSpinner size={16} color={isRight ? Colors.secondaryText : Colors.primary} />
        ) : (
          <VTIcon
            type="Feather"
            name="download"
            size={16}
            color={isRight ? Colors.secondaryText : Colors.primaryText}
          />
        )}
      </TouchableOpacity>
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  download: { width: 34, height: 34, borderRadius: 17, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});
