// One message with its avatar column, under the day when it is that day's first.
import { memo, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { formatDate } from '@/core/utils/formatDate';
import { avatarGap, avatarSize, chatBubbleCompensationHMargin } from './chatSizes';
import type { ChatBubbleProps, ChatMessage } from './types';
import { VTChatAvatar } from './VTChatAvatar';

/**
 * The result is both the heading and the key for comparing days, so the year is needed to tell the
 * same date in two years apart. A message without createdAt gets no heading.
 */
const dayOf = (message?: ChatMessage) => (message?.createdAt ? formatDate(message.createdAt, 'D MMM YYYY') : undefined);

const isBubble = ({ isCustom, failure, isEvent }: ChatMessage) => !isCustom && !failure && !isEvent;

/**
 * Null and a hidden avatar differ: null leaves out the whole column, so the content starts further
 * left, while a hidden avatar keeps the column and the bubble stays in line with those above.
 */
const avatarOf = (message: ChatMessage, previousMessage?: ChatMessage) => {
  if (message.isCustom || message.failure) return null;
  // A custom message, a failure or an event in between breaks the run, so the sender's next
  // message shows the avatar again.
  const isFollowing =
    previousMessage !== undefined && isBubble(previousMessage) && previousMessage.user._id === message.user._id;
  // Only the first of a sender's messages shows whose they are.
  return <VTChatAvatar name={message.user.name ?? ''} isHidden={message.isEvent || isFollowing} />;
};

export type ChatRowProps = {
  message: ChatMessage;
  /**
   * The older neighbour, drawn above. ChatList's data begins with the newest message, so it passes
   * index + 1 here and index - 1 for nextMessage. The oldest message has none and therefore shows
   * its day if it is dated.
   */
  previousMessage?: ChatMessage;
  nextMessage?: ChatMessage;
  currentUserId: number | string;
  hasAvatars: boolean;
  renderBubble: (props: ChatBubbleProps) => ReactElement | null;
  renderCustomView?: ChatBubbleProps['renderCustomView'];
};

/**
 * memo compares props by identity: a message changed in place is not drawn again, and a new
 * renderBubble function on each render of the parent redraws every row.
 */
export const ChatRow = memo(
  ({
    message,
    previousMessage,
    nextMessage,
    currentUserId,
    hasAvatars,
    renderBubble,
    renderCustomView,
  }: ChatRowProps) => {
    // The comparison is strict, so 7 and '7' count as two users; both ids have to be of the same
    // type.
    const position = message.user._id === currentUserId ? 'right' : 'left';
    const day = dayOf(message);
    const avatar = hasAvatars && position === 'left' ? avatarOf(message, previousMessage) : null;
    return (
      <VTView>
        {day && day !== dayOf(previousMessage) ? (
          <VTText fontSize="h5" color={Colors.disabledText} style={styles.day}>
            {day}
          </VTText>
        ) : null}
        <VTView style={[styles.row, hasAvatars && styles.besideAvatars]}>
          {avatar ? <VTView style={styles.avatar}>{avatar}</VTView> : null}
          <VTView style={styles.bubble}>
            {renderBubble({
              currentMessage: message,
              nextMessage,
              position,
              user: { _id: currentUserId },
              renderCustomView,
            })}
          </VTView>
        </VTView>
      </VTView>
    );
  },
);

/**
 * The minus sign turns the margin constant into padding. paddingStart goes before
 * paddingHorizontal at the start, while the end keeps its 8.
 */
const styles = StyleSheet.create({
  day: { textAlign: 'center', marginVertical: 10 },
  row: { flexDirection: 'row', paddingHorizontal: 8 },
  // Rows over the full width cancel this padding by the same constant.
  besideAvatars: { paddingStart: -chatBubbleCompensationHMargin },
  avatar: { width: avatarSize, marginEnd: avatarGap },
  bubble: { flex: 1 },
});
