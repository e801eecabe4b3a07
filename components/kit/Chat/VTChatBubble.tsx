// Draws one message: a pill for a failure, a line for an event, else a bubble.
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, TouchableOpacity } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useDynamicBubbleStyles } from './bubbleStyles';
import { showChatActions } from './chatActions';
import { avatarGap, avatarSize } from './chatSizes';
import { ChatErrorBubble } from './ChatErrorBubble';
import { PDFBubbleMessageText } from './PDFBubbleMessageText';
import { SpeechBubble } from './SpeechBubble';
import type { ChatBubbleProps, ChatMessage, ChatSide } from './types';
import { VTChatEventBubble } from './VTChatEventBubble';
import { VTChatUserName } from './VTChatUserName';

export type VTChatBubbleProps = {
  chatBubbleProps: ChatBubbleProps;
  enableUserNameAvatar?: boolean;
  /**
   * Called only by the fullscreen button, which appears for messages with an enabled web view.
   */
  onFullScreenPress?: (message: ChatMessage) => void;
  // Has no effect: the text is always shown as a whole.
  animateTypewriter?: boolean;
};

/**
 * Messages with a web view, a document or a picture get the extra width style on either side.
 * Several PDF sources bring it on the left only, so a right-hand message with nothing but those
 * keeps the base size.
 */
const isStretched = ({ webViewData, pdfData, imageData, multiPDFSourcesWithMarkdown }: ChatMessage, side: ChatSide) =>
  Boolean(webViewData?.enabled || pdfData || imageData || (side === 'left' && multiPDFSourcesWithMarkdown));

/**
 * Leaves the name out for documents and pictures, where VTChatImageView can draw it above the
 * picture; otherwise it would appear twice.
 */
const BubbleText = ({ message, side, hasName }: { message: ChatMessage; side: ChatSide; hasName: boolean }) => {
  // A function because PDFBubbleMessageText takes a renderer; the plain case below calls it
  // directly.
  const text = () => <VTText style={[bubbleTextStyles.text, bubbleTextStyles[side]]}>{message.text}</VTText>;
  if (message.pdfData)
    return (
      <PDFBubbleMessageText
        currentMessagePDFData={message.pdfData}
        currentBubblePosition={side}
        renderMessageText={text}
      />
    );
  return (
    <>
      {hasName && !message.imageData ? <VTChatUserName userName={message.user.name} /> : null}
      {text()}
    </>
  );
};

/**
 * The hooks live here and not in VTChatBubble, where returns for failures and events would make
 * the number of hook calls vary between renders.
 */
const MessageBubble = ({ chatBubbleProps, enableUserNameAvatar = false, onFullScreenPress }: VTChatBubbleProps) => {
  const { currentMessage: message, nextMessage, position, user, renderCustomView } = chatBubbleProps;
  // Stays 0 until the first layout, so the sizes are worked out once without a width and again
  // with the measured one. Setting an unchanged width causes no further render, so the layout
  // settles.
  const [rowWidth, setRowWidth] = useState(0);
  // The user's own messages have no avatar beside them. The ids are compared strictly, so 7 and
  // '7' would count as two users.
  const hasAvatarColumn = enableUserNameAvatar && message.user._id !== user._id;
  // The measured view leaves out the avatar column, which belongs to the row's width.
  const besideWidth = hasAvatarColumn ? avatarSize + avatarGap : 0;
  // Gets the width of the whole row: if the avatar column took 40, a view measured at 260 would
  // give 300, the same as a row without avatars.
  const sizes = useDynamicBubbleStyles(hasAvatarColumn, rowWidth);
  const openFullScreen = () => {
    VTHapticFeedback.soft();
    onFullScreenPress?.(message);
  };
  return (
    <VTView
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setRowWidth(nativeEvent.layout.width + besideWidth)}
      style={nextMessage && styles.gap}
    >
      <SpeechBubble
        side={position}
        message={message}
        customView={renderCustomView?.(chatBubbleProps)}
        onLongPress={() => showChatActions(chatBubbleProps)}
        style={[sizes.dynamicBaseBubble, isStretched(message, position) && sizes.dynamicBubbleWithCustomView]}
      >
        <BubbleText message={message} side={position} hasName={hasAvatarColumn} />
      </SpeechBubble>
      {message.webViewData?.enabled ? (
        <VTView style={sizes.dynamicFullScreenBtnTouchable}>
          <TouchableOpacity
            onPress={openFullScreen}
            style={styles.fullScreen}
            accessibilityRole="button"
            accessibilityLabel="FEATURES/CHAT/BTN_FULLSCREEN"
            testID="FEATURES/CHAT/BTN_FULLSCREEN"
          >
            <VTText fontSize="h4" color={Colors.primary}>
              View Fullscreen
            </VTText>
          </TouchableOpacity>
        </VTView>
      ) : null}
    </VTView>
  );
};

/**
 * The order of the checks decides: a message marked both as failure and as event is drawn as a
 * failure. Only what passes both checks reaches MessageBubble.
 */
export const VTChatBubble = (props: VTChatBubbleProps) => {
  const { enableUserNameAvatar = false } = props;
  const { currentMessage: message, position } = props.chatBubbleProps;
  if (message.failure)
    return <ChatErrorBubble error={message.text} type={message.failure} enableUserNameAvatar={enableUserNameAvatar} />;
  if (message.isEvent) {
    // Only events on the left with avatars enabled are pulled back over the avatar column;
    // elsewhere the shift would put them off centre.
    return (
      <VTChatEventBubble
        eventText={message.text}
        eventTS={message.createdAt}
        isBesideAvatars={enableUserNameAvatar && position === 'left'}
      />
    );
  }
  return <MessageBubble {...props} />;
};

/**
 * Shared with VTHorizontalPDFView, so source names look like message text. left and right are
 * looked up by ChatSide, and flexShrink lets the text wrap beside an icon.
 */
export const bubbleTextStyles = StyleSheet.create({
  text: { fontFamily: getFontFamily('regular'), fontSize: getFontSize('h3'), flexShrink: 1 },
  left: { color: Colors.primaryText },
  right: { color: Colors.secondaryText },
});

/**
 * gap is applied only if there is a next message, so the last one adds no space below itself.
 */
const styles = StyleSheet.create({
  gap: { marginBottom: 8 },
  fullScreen: {
    marginTop: 6,
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.primary,
  },
});
