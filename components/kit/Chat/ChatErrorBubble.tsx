/*
 * Shows a failure in the chat as a centred pill with an icon. Type 'error' takes the error colour,
 * and every other type is drawn as a warning. A missing or empty text is replaced by a general
 * sentence.
 */
import { StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { chatBubbleCompensationHMargin } from './chatSizes';

type ChatErrorBubbleProps = { error?: string; type: string; enableUserNameAvatar: boolean };

export const ChatErrorBubble = ({ error, type, enableUserNameAvatar }: ChatErrorBubbleProps) => {
  const isError = type === 'error';
  // The background appends 14 to this as hex alpha, 20 of 255 or about 8%, so both theme colours
  // have to be written as six-digit hex.
  const colour = isError ? Colors.error : Colors.warning;
  return (
    <VTView style={[styles.row, enableUserNameAvatar && styles.toTheEdge]}>
      <VTView style={[styles.pill, { borderColor: colour, backgroundColor: `${colour}14` }]}>
        <VTIcon
          type={isError ? 'MaterialIcons' : 'Ionicons'}
          name={isError ? 'error-outline' : 'warning-outline'}
          size={18}
          color={colour}
        />
        <VTText fontSize="h4" color={colour} style={styles.text}>
          {error || 'Something went wrong'}
        </VTText>
      </VTView>
    </VTView>
  );
};

/**
 * toTheEdge takes back the room that ChatRow leaves for avatars, so the pill is centred on the
 * full width. flexShrink lets a long text wrap inside the pill.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', marginVertical: 8 },
  toTheEdge: { marginStart: chatBubbleCompensationHMargin },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 16,
  },
  text: { flexShrink: 1 },
});
