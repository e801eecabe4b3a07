/*
 * Draws the round send button of a chat and scales it between nothing and full size as isShown
 * changes. isBusy swaps the icon for a spinner and blocks presses, while the scale follows isShown
 * alone, so a busy button can still shrink away.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

type ChatSendButtonProps = { isShown: boolean; isBusy: boolean; onPress: () => void };

// Shrinks away while there is nothing to send.
export const ChatSendButton = ({ isShown, isBusy, onPress }: ChatSendButtonProps) => {
  // Starts at the size that isShown asks for, so the first run of the effect animates 1 to 1 or 0
  // to 0 and nothing jumps on mount.
  const [scale] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    const change = {
      toValue: isShown ? 1 : 0,
      duration: expandCollapseAnimationDuration / 2,
      easing: Easing.linear,
      useNativeDriver: hasAnimationThread,
    };
    // Starting a timing on the same value ends the one before it and goes on from the current
    // scale, so a quick toggle turns round midway.
    Animated.timing(scale, change).start();
  }, [isShown, scale]);
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Pressable
        disabled={isBusy}
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        accessibilityRole="button"
        accessibilityLabel="FEATURES/CHAT/BTN_SEND"
        testID="FEATURES/CHAT/BTN_SEND"
      >
        {isBusy ? (
          <VTSpinner color={Colors.secondaryText} size={20} />
        ) : (
          <VTIcon type="MaterialIcons" name="send" size={22} color={Colors.secondaryText} />
        )}
      </Pressable>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primary,
  },
  pressed: { opacity: 0.6 },
});
