// How the chat of an alarm differs from other chats.
import { StyleSheet } from 'react-native';
import type { ChatBubbleProps, ChatMessage } from '@/components/kit/Chat/types';
import { VTChatEmptyChatViewBase } from '@/components/kit/Chat/VTChatEmptyChatViewBase';
import { VTChatImageView } from '@/components/kit/Chat/VTChatImageView';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { selectAlarmNotes } from '../../selectors';

/**
 * Fills the chat while it has no messages, with one of three things: a notice with a retry, a
 * spinner, or an invitation to write.
 */
export const AlarmNotesEmptyChatView = ({ onRetry }: { onRetry?: () => void }) => {
  const { latestStatus } = useAppSelector(selectAlarmNotes).chatState;
  // The presence of onRetry alone says that something could not be read, and it goes before the
  // status. The users' list may have failed while the notes were never asked for and their status
  // is still INIT.
  if (onRetry)
    return (
      <VTChatEmptyChatViewBase>
        <UnreadNotice text="The notes could not be loaded." onRetry={onRetry} />
      </VTChatEmptyChatViewBase>
    );
  // INIT counts as loading too, because the notes are not fetched before the users are known; an
  // invitation to write would come too early.
  return (
    <VTChatEmptyChatViewBase>
      {latestStatus === 'INIT' || latestStatus === 'PROGRESS' ? (
        <VTSpinner />
      ) : (
        <VTText fontWeight="semiBold">Add your notes here!</VTText>
      )}
    </VTChatEmptyChatViewBase>
  );
};

/** What analysts say and why an alarm was closed: a card over the whole width. */
export const AlarmNotesCustomChatBubble = ({ message }: { message: ChatMessage }) => (
  <VTView style={styles.card}>
    <VTText fontWeight="medium">{message.user.name ?? 'Unknown'}</VTText>
    <VTText>{message.text || '--'}</VTText>
  </VTView>
);

/**
 * The bubble's own props are passed through, and the screen adds what a press on the attachment
 * does.
 */
interface AlarmNotesBubbleCustomViewProps extends ChatBubbleProps {
  onImagePress: (message: ChatMessage) => void;
}

export const AlarmNotesBubbleCustomView = (props: AlarmNotesBubbleCustomViewProps) => {
  const { currentMessage: message, user, onImagePress } = props;
  // Plain text notes need nothing besides their bubble.
  if (!message.pdfData && !message.imageData) return null;
  // A document goes before a picture should a message have both. The avatar is asked for only on
  // other people's messages, found by comparing the author with the chat's user.
  return (
    <VTChatImageView
      type={message.pdfData ? 'pdf_thumbnail' : 'image'}
      currentMessage={message}
      enableUserNameAvatar={message.user._id !== user._id}
      onImagePress={onImagePress}
    />
  );
};

/**
 * hairlineWidth is the thinnest line the device can draw, so the border's width differs with the
 * pixel density.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    marginVertical: 8,
    padding: 12,
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.borderGrey,
    backgroundColor: Colors.background,
  },
});
