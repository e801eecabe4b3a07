// Three dots that breathe while an answer is on its way.
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';

/**
 * Each number is a dot's key and also the moment of its peak; the length is where the animation
 * ends.
 */
const dots = [0, 1, 2];
/**
 * One pass over all dots, so each of the three has 300 ms.
 */
const breathMs = 900;

const TypingIndicator = () => {
  const [breath] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The loop sets the value back to 0 before each pass, so the wave starts again at the first
    // dot.
    const breathing = Animated.loop(
      Animated.timing(breath, {
        toValue: dots.length,
        duration: breathMs,
        easing: Easing.linear,
        useNativeDriver: hasAnimationThread,
      }),
    );
    breathing.start();
    // The loop has no end of its own and would run on after the dots are gone.
    return () => breathing.stop();
  }, [breath]);
  // A dot is brightest when breath equals its number and fades to 0.3 one step away. At 1.5 dots 1
  // and 2 both have 0.65, while dot 0 is clamped at 0.3.
  return (
    <VTView style={styles.bubble} testID="FEATURES/CHAT/TYPING">
      {dots.map(dot => (
        <Animated.View
          key={dot}
          style={[
            styles.dot,
            {
              opacity: breath.interpolate({
                inputRange: [dot - 1, dot, dot + 1],
                outputRange: [0.3, 1, 0.3],
                extrapolate: 'clamp',
              }),
            },
          ]}
        />
      ))}
    </VTView>
  );
};

export const VTChatFooter = ({ isTyping }: { isTyping: boolean }) => (isTyping ? <TypingIndicator /> : null);

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    gap: 5,
    alignSelf: 'flex-start',
    margin: 8,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 15,
    backgroundColor: Colors.backgroundTertiary,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: Colors.disabledText },
});
