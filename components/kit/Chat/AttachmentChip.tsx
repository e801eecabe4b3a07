/*
 * Shows the held attachment as a pill with a glyph, a label and a cancel button. The label names
 * the kind of file and where it came from, not the file itself. The chip keeps no state:
 * cancelling calls the parent, which has to drop the attachment before the chip can go.
 */
import { Pressable, StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { CameraIcon, CancelFileIcon, DocumentIcon, GalleryIcon } from './chatGlyphs';
import type { ChatAttachment } from './types';

/**
 * The mime type is checked first, so the source counts for images only. 'application/pdf' gives
 * the document look whatever its source, 'image/jpeg' from 'camera' gives the camera look, and an
 * image from any other source counts as a gallery one.
 */
const lookOf = ({ mime, source }: ChatAttachment) => {
  if (!mime.startsWith('image')) return { Glyph: DocumentIcon, label: 'Browsed Document' };
  return source === 'camera'
    ? { Glyph: CameraIcon, label: 'Image from Camera' }
    : { Glyph: GalleryIcon, label: 'Image from Gallery' };
};

type AttachmentChipProps = { attachmentChipData: ChatAttachment; onFileAttachCancel: () => void };

// Stands in the text field's place while a file is held.
export const AttachmentChip = ({ attachmentChipData, onFileAttachCancel }: AttachmentChipProps) => {
  const { Glyph, label } = lookOf(attachmentChipData);
  return (
    <VTView style={styles.place}>
      <VTView style={styles.chip}>
        <VTView style={styles.start}>
          <Glyph />
          <VTText fontWeight="medium" color={Colors.disabledText}>
            {label}
          </VTText>
        </VTView>
        <Pressable
          onPress={onFileAttachCancel}
          hitSlop={9}
          accessibilityRole="button"
          accessibilityLabel="FEATURES/CHAT/BTN_CANCEL_FILE"
          testID="FEATURES/CHAT/BTN_CANCEL_FILE"
        >
          <CancelFileIcon />
        </Pressable>
      </VTView>
    </VTView>
  );
};

/**
 * The outer view fills the free width of the row, and the chip takes 90% of that, centred.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center' },
  chip: {
    width: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: Colors.borderGrey,
  },
  start: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
