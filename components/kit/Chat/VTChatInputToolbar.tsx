// A message is either a text or one file.
import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';
import { AttachFileMenuButton } from './AttachFileMenuButton';
import { AttachmentChip } from './AttachmentChip';
import { ChatSendButton } from './ChatSendButton';
import type { ChatAttachment, ChatDraft } from './types';

type VTChatInputToolbarProps = {
  onSend: (text: string, attachment?: ChatAttachment) => void;
  /**
   * Holds back sending, not typing: the field stays editable for the next message.
   */
  isAPIInProgress: boolean;
  autoFocus: boolean;
  allowFileAttachment: boolean;
  draft?: ChatDraft;
};

export const VTChatInputToolbar = ({
  onSend,
  isAPIInProgress,
  autoFocus,
  allowFileAttachment,
  draft,
}: VTChatInputToolbarProps) => {
  const [text, setText] = useState('');
  const [attachment, setAttachment] = useState<ChatAttachment>();
  // Spaces and line breaks alone count as nothing to send. The trimming serves this check only; '
  // hi ' is handed on with its spaces.
  const isBlank = text.trim() === '';
  // A chosen file counts as unsaved too, even with an empty field.
  useUnsavedText(!isBlank || attachment !== undefined, 'your message');

  const [takenDraft, setTakenDraft] = useState<ChatDraft>();
  // Setting state while rendering makes React render again at once, and remembering the draft
  // keeps that from looping. Drafts are compared by identity, so an equal text in a new object is
  // taken again. A draft that finds the field in use is still marked as taken and doesn't turn up
  // later, when the field is empty.
  if (draft && draft !== takenDraft) {
    setTakenDraft(draft);
    // A text or file that the user has begun meanwhile isn't overwritten by the draft.
    if (isBlank && !attachment) {
      setText(draft.text);
      setAttachment(draft.attachment);
    }
  }

  // Both the button and the return key end here. The button is disabled while busy but the key
  // isn't, so the check has to be repeated.
  const send = () => {
    if (isAPIInProgress || (isBlank && !attachment)) return;
    onSend(text, attachment);
    setText('');
    setAttachment(undefined);
  };
  // Clears the text, so cancelling the file brings back an empty field.
  const attach = (next: ChatAttachment) => {
    setText('');
    setAttachment(next);
  };

  // The chip takes the place of the field, which is unmounted meanwhile; the text is kept in this
  // component's state. On a blank field the return key uses 'submit', which keeps the focus
  // because nothing is sent; with text, 'blurAndSubmit' gives it up.
  return (
    <VTView style={styles.row}>
      {allowFileAttachment ? <AttachFileMenuButton isTextEmpty={isBlank} onFileAttach={attach} /> : null}
      {attachment ? (
        <AttachmentChip attachmentChipData={attachment} onFileAttachCancel={() => setAttachment(undefined)} />
      ) : (
        <VTTextInput
          forceValue={text}
          onChangeText={setText}
          onSubmitEditing={send}
          // The field grows over several lines, but the return key still sends the message.
          multiline
          blurOnSubmit
          submitBehavior={isBlank ? 'submit' : 'blurAndSubmit'}
          autoFocus={autoFocus}
          autoCorrect={false}
          autoCapitalize="sentences"
          returnKeyType="send"
          placeholder="Type a message. . ."
          placeholderTextColor={Colors.disabledText}
          hideUnderline
          containerStyle={styles.field}
          styleModifier={styles.text}
          testID="FEATURES/CHAT/TEXT_INPUT"
        />
      )}
      <ChatSendButton isShown={!isBlank || attachment !== undefined} isBusy={isAPIInProgress} onPress={send} />
    </VTView>
  );
};

/**
 * The text field grows from 36 to 136 and scrolls beyond that. On the web fieldSizing makes it
 * follow its content; the cast is there because React Native's style types don't know that
 * property.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    margin: 6,
    paddingHorizontal: 3,
    borderRadius: 25,
    backgroundColor: Colors.background,
  },
  field: { flex: 1, paddingHorizontal: 10 },
  text: {
    fontFamily: getFontFamily('regular'),
    fontSize: getFontSize('h3'),
    // One line is as high as in other fields; further lines make the field grow.
    height: 'auto',
    minHeight: 36,
    maxHeight: 136,
    paddingVertical: 7,
    ...(Platform.OS === 'web' && ({ fieldSizing: 'content' } as object)),
  },
});
