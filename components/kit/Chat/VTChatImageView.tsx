// A picture or the first page of a document inside a bubble.
import { StyleSheet, TouchableOpacity } from 'react-native';
import { LoadingPicture } from '@/components/kit/LoadingPicture/LoadingPicture';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { defaultVTChatCustomViewHeight } from './chatSizes';
import type { ChatMessage } from './types';
import { VTChatUserName } from './VTChatUserName';

export type VTChatImageViewProps = {
  /**
   * Decides which field of the message supplies the address, so it has to fit the data that the
   * message carries.
   */
  type: 'pdf_thumbnail' | 'image';
  currentMessage: ChatMessage;
  enableUserNameAvatar: boolean;
  /**
   * May be left out; a press then gives only the haptic feedback.
   */
  onImagePress?: (message: ChatMessage) => void;
};

/**
 * The name is drawn here because VTChatBubble leaves it out of the text for pictures and
 * documents. Whose message it is isn't checked, so the caller has to pass enableUserNameAvatar
 * accordingly.
 */
export const VTChatImageView = ({ type, currentMessage, enableUserNameAvatar, onImagePress }: VTChatImageViewProps) => {
  // Undefined if the message lacks the data for the type, as with 'image' on a message that has
  // only pdfData. A spacer 4 high then stands in for the picture, and there is nothing to press.
  const source = type === 'pdf_thumbnail' ? currentMessage.pdfData?.thumbnailURL : currentMessage.imageData?.url;
  const press = () => {
    VTHapticFeedback.soft();
    onImagePress?.(currentMessage);
  };
  return (
    <VTView>
      {enableUserNameAvatar ? (
        <VTView style={styles.name}>
          <VTChatUserName userName={currentMessage.user.name} />
        </VTView>
      ) : null}
      {source ? (
        <TouchableOpacity
          activeOpacity={0.6}
          onPress={press}
          accessibilityRole="imagebutton"
          accessibilityLabel="FEATURES/CHAT/IMAGE"
          testID="FEATURES/CHAT/IMAGE"
        >
          <LoadingPicture uri={source} style={styles.picture} />
        </TouchableOpacity>
      ) : (
        <VTView style={styles.spacer} />
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({
  name: { paddingHorizontal: 10, paddingVertical: 4 },
  picture: { height: defaultVTChatCustomViewHeight, borderRadius: 12 },
  spacer: { height: 4 },
});
