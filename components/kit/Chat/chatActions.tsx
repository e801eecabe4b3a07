// The sheet that a long press on a message opens.
import { useState } from 'react';
import { Platform, StyleSheet, TouchableOpacity } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { waitms } from '@/core/api/waitms';
import { describeError } from '@/core/logging/describeError';
import { copyText } from '@/core/phone/clipboard';
import { CopyTextWithAck } from './CopyTextWithAck';
import type { ChatBubbleProps, ChatMessage } from './types';

// Long enough to read "Copied".
const acknowledgedMs = 300;

/**
 * Markdown comes first and is copied as written, marks included; the plain text is used only when
 * there is no markdown string.
 */
const textOf = ({ multiPDFSourcesWithMarkdown, text }: ChatMessage) =>
  multiPDFSourcesWithMarkdown?.markdownString ?? text ?? '';

const ChatActionsBottomSheetComponent = ({ message }: { message: ChatMessage }) => {
  const [isCopied, setIsCopied] = useState(false);
  // A refused copy is handled inside, which is why the press handler can drop the promise with
  // void.
  const copy = async () => {
    VTHapticFeedback.tap();
    try {
      await copyText(textOf(message));
    } catch (error) {
      console.warn('The message was not copied:', describeError(error));
      // Leaving here keeps the sheet open with its label unchanged, so the user can press again.
      return;
    }
    setIsCopied(true);
    await waitms(acknowledgedMs);
    // The ref is read only after the wait: the sheet may be gone by then, and the optional calls
    // do nothing in that case.
    bottomSheetRef.current?.getRef().current?.close();
  };
  return (
    <TouchableOpacity
      onPress={() => void copy()}
      style={styles.row}
      accessibilityRole="button"
      accessibilityLabel="FEATURES/CHAT/BTN_COPY"
      testID="FEATURES/CHAT/BTN_COPY"
    >
      <CopyTextWithAck
        copyAcknowledged={isCopied}
        copyIconColors={{ beforeCopy: Colors.primary, afterCopy: Colors.success }}
        copyTextColor={Colors.primaryText}
        fontSize="h2"
      />
    </TouchableOpacity>
  );
};

/**
 * Goes through the shared ref, so it needs no hook and can be called from any handler. While no
 * controller is mounted the call has no effect. The portrait height is a fixed number that depends
 * on the platform, the landscape one a share.
 */
export const showChatActions = ({ currentMessage }: Pick<ChatBubbleProps, 'currentMessage'>): void =>
  bottomSheetRef.current?.showBottomSheet({
    title: 'Actions',
    closeButtonText: 'Dismiss',
    snapPoints: { portrait: [Platform.OS === 'ios' ? 200 : 175], landscape: ['25%'] },
    CustomComponent: <ChatActionsBottomSheetComponent message={currentMessage} />,
  });

const styles = StyleSheet.create({
  row: { width: '100%', minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
