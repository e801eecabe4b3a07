import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

/** Moves between 0, closed, and 1, open. */
export const useOpenness = (isExpanded: boolean): Animated.Value => {
  const [openness] = useState(() => new Animated.Value(isExpanded ? 1 : 0));
  useEffect(() => {
    // Heights can't be moved on the phone's animation thread.
    const move = { toValue: isExpanded ? 1 : 0, duration: expandCollapseAnimationDuration, useNativeDriver: false };
    Animated.timing(openness, { ...move, easing: Easing.in(Easing.ease) }).start();
  }, [isExpanded, openness]);
  return openness;
};
