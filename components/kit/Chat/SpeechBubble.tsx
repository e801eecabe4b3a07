/*
 * Draws the coloured shell of a message: an optional custom view on top, the children below it and
 * the time at the end. The caller brings the content, the sizes and the long-press action, and
 * side decides the background, the squared corner and the edge that the bubble keeps to.
 */
import type { ReactElement, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { formatDate } from '@/core/utils/formatDate';
import type { ChatMessage, ChatSide } from './types';

type SpeechBubbleProps = {
  side: ChatSide;
  message: ChatMessage;
  /**
   * Comes last in the style list, so it wins over the bubble's and the side's own values.
   */
  style: StyleProp<ViewStyle>;
  // Above the text.
  customView?: ReactElement | null;
  children: ReactNode;
  onLongPress: () => void;
};

export const SpeechBubble = ({ side, message, style, customView, children, onLongPress }: SpeechBubbleProps) => (
  <Pressable
    onLongPress={onLongPress}
    // As one element it would hide its links and documents from screen readers of iPhones.
    accessible={false}
    style={[styles.bubble, styles[side], style]}
    testID="FEATURES/CHAT/BUBBLE"
  >
    {customView}
    <VTView style={styles.text}>{children}</VTView>
    {message.createdAt ? (
      <VTText
        fontSize="h5"
        color={side === 'right' ? Colors.backgroundTertiary : Colors.disabledText}
        style={styles.time}
      >
        {formatDate(message.createdAt, 'HH:mm')}
      </VTText>
    ) : null}
  </Pressable>
);

/**
 * The keys left and right have to match the values of ChatSide, because styles[side] looks them
 * up.
 */
const styles = StyleSheet.create({
  bubble: { borderRadius: 15, padding: 4 },
  left: { alignSelf: 'flex-start', borderTopStartRadius: 0, backgroundColor: Colors.backgroundTertiary },
  right: { alignSelf: 'flex-end', borderBottomEndRadius: 0, backgroundColor: Colors.primary },
  text: { paddingHorizontal: 8, paddingTop: 4 },
  time: { alignSelf: 'flex-end', paddingHorizontal: 8 },
});
