/*
 * Draws the plus icon and turns it by 45 degrees when isOpen changes, which makes it look like a
 * cross. One animated value between 0 and 1 drives the angle.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';

const turnMs = 150;

/** A plus that becomes a cross while the actions are shown. */
export const AnimatedAddFABImage = ({ isOpen }: { isOpen: boolean }) => {
  // Created once and kept across renders, so that a change halfway through a turn continues from
  // the current angle.
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(turn, { toValue: isOpen ? 1 : 0, duration: turnMs, useNativeDriver: hasAnimationThread }).start();
  }, [turn, isOpen]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  return (
    <Animated.View style={[styles.picture, { transform: [{ rotate }] }]}>
      <VTIcon type="MaterialIcons" name="add" size={26} color={Colors.secondaryText} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({ picture: { width: 26, height: 26 } });
