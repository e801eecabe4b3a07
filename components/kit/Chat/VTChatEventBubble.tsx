/*
 * Draws an event as two centred lines without a bubble, the time above the text. A missing time or
 * text shows as --, so both lines are there in any case.
 */
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { formatDate } from '@/core/utils/formatDate';
import { avatarGap, avatarSize, chatBubbleCompensationHMargin } from './chatSizes';

type VTChatEventBubbleProps = { eventText?: string; eventTS?: number | Date; isBesideAvatars?: boolean };

export const VTChatEventBubble = ({ eventText, eventTS, isBesideAvatars }: VTChatEventBubbleProps) => (
  <VTView style={[styles.column, isBesideAvatars && styles.overAvatars]}>
    <VTText fontWeight="light" fontSize="h5" color={Colors.disabledText}>
      {eventTS ? formatDate(eventTS, 'D MMM YYYY | HH:mm') : '--'}
    </VTText>
    <VTText fontWeight="light" fontSize="h4" style={styles.text}>
      {eventText || '--'}
    </VTText>
  </VTView>
);

/**
 * The negative margin takes back the avatar column, so the text is centred on the row and not on
 * the part beside the avatars. With a size of 30, a gap of 6 and a compensation of 4 it would be
 * -32.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', marginVertical: 8 },
  overAvatars: { marginStart: -avatarSize - avatarGap + chatBubbleCompensationHMargin },
  text: { textAlign: 'center' },
});
