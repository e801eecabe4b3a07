// The body of every chat screen. The screen keeps the messages and says how each is drawn.
import { type ReactElement, type ReactNode, useCallback, useImperativeHandle, useRef } from 'react';
import { type FlatList, Keyboard, StyleSheet } from 'react-native';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { type HeaderNavigation, VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTKeyboardAvoidingView } from '@/components/kit/VTKeyboardAvoidingView/VTKeyboardAvoidingView';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { waitms } from '@/core/api/waitms';
import { BottomKeyboardCompensator } from './BottomKeyboardCompensator';
import { ChatList } from './ChatList';
import { DisabledVTChatInputToolbar } from './DisabledVTChatInputToolbar';
import type { ChatAttachment, ChatBubbleProps, ChatDraft, ChatListRef, ChatMessage } from './types';
import { useDynamicStyle } from './useDynamicStyle';
import { VTChatFooter } from './VTChatFooter';
import { VTChatInputToolbar } from './VTChatInputToolbar';

/**
 * Most of these go straight on to the list or the toolbar; only the sending passes through logic
 * here.
 */
export type VTChatProps = {
  header: { title: string; subtitle?: string; isMenu: boolean };
  /**
   * Receives the inner FlatList, so a screen can scroll the messages itself.
   */
  chatRef?: ChatListRef;
  onSend: (text: string, attachment?: ChatAttachment) => void;
  renderChatEmpty?: () => ReactElement | null;
  renderBubble: (props: ChatBubbleProps) => ReactElement | null;
  // Above the text inside a bubble: pictures, charts.
  renderCustomView?: (props: ChatBubbleProps) => ReactElement | null;
  children?: ReactNode;
  // A reply or a sending is under way.
  isTyping: boolean;
  showTypingIndicator?: boolean;
  messages: readonly ChatMessage[];
  currentUserId: number | string;
  autoFocusTextInput?: boolean;
  enableUserNameAvatar?: boolean;
  allowFileAttachment?: boolean;
  /**
   * With disabled set, a line of text replaces the whole toolbar. The toolbar is unmounted then,
   * and whatever was typed in it goes with it.
   */
  inputVisibility?: { disabled: boolean; disabledText: string };
  draft?: ChatDraft;
};

// The new message is in the list by then.
const scrollAfterMs = 200;

/**
 * A sent message goes from the toolbar through send to the screen's onSend; the screen then passes
 * a new messages array, which ChatList draws with renderBubble. isTyping has two uses: it holds
 * back further sending in the toolbar, and together with showTypingIndicator it shows the dots in
 * the footer.
 */
export const VTChat = (props: VTChatProps) => {
  const { header, chatRef, isTyping, inputVisibility, enableUserNameAvatar = false } = props;
  const styles = useDynamicStyle();
  const navigation = useSafeNavigation();
  const { keyboardHeight } = useKeyboard();
  const list = useRef<FlatList<ChatMessage>>(null);
  // Lets send reach the newest handler without listing it as a dependency, so a screen that passes
  // a new function on each render doesn't renew send.
  const onSend = useLatestRef(props.onSend);
  // Has no dependency list, so it runs again after each render and chatRef follows a replaced
  // list. The assertion relies on ChatList having attached the ref by the layout phase, when this
  // runs.
  useImperativeHandle(chatRef, () => list.current!);

  const send = useCallback(
    async (text: string, attachment?: ChatAttachment) => {
      VTHapticFeedback.tap();
      // Comes before the wait, which gives the screen those 200 ms to add the message and have it
      // drawn.
      onSend.current(text, attachment);
      Keyboard.dismiss();
      await waitms(scrollAfterMs);
      // The chat may have been closed during the wait; the ref is null by then and the scroll is
      // skipped.
      list.current?.scrollToOffset({ offset: 0, animated: true });
    },
    [onSend],
  );

  // The keyboard-avoiding area wraps only the list and the input. Header, children and compensator
  // are its siblings, so they don't take part in its resizing.
  return (
    <VTView style={styles.parentView}>
      <VTHeader
        navTitle={header.title}
        isMenu={header.isMenu}
        subtitle={header.subtitle ? { text: header.subtitle } : undefined}
        navigation={navigation as HeaderNavigation | undefined}
        onLeftBtnPressModifier={Keyboard.dismiss}
        testID="FEATURES/CHAT/BTN_LEFT"
      />
      <VTKeyboardAvoidingView style={[styles.chatFixedSizeParentView, fixed.area]}>
        <ChatList
          list={list}
          messages={props.messages}
          currentUserId={props.currentUserId}
          hasAvatars={enableUserNameAvatar}
          renderBubble={props.renderBubble}
          renderCustomView={props.renderCustomView}
          renderEmpty={props.renderChatEmpty}
          footer={<VTChatFooter isTyping={isTyping && Boolean(props.showTypingIndicator)} />}
          topInset={keyboardHeight}
        />
        {inputVisibility?.disabled ? (
          <DisabledVTChatInputToolbar disabledText={inputVisibility.disabledText} />
        ) : (
          <VTChatInputToolbar
            onSend={(text, attachment) => void send(text, attachment)}
            isAPIInProgress={isTyping}
            autoFocus={props.autoFocusTextInput ?? false}
            allowFileAttachment={props.allowFileAttachment ?? false}
            draft={props.draft}
          />
        )}
      </VTKeyboardAvoidingView>
      {props.children}
      <BottomKeyboardCompensator />
    </VTView>
  );
};

/**
 * Clips what reaches past the area, so it can't draw over the header or the children.
 */
const fixed = StyleSheet.create({ area: { overflow: 'hidden' } });
