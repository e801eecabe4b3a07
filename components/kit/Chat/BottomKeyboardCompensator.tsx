// Keeps the input clear of the keyboard's edge.
import { useCallback, useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

const isIos = Platform.OS === 'ios';
const openHeight = isIos ? 20 : 8;

/**
 * Animates the height of an empty view. Each platform has a single trigger: the keyboard callbacks
 * on iOS, the visibility flag elsewhere.
 */
export const BottomKeyboardCompensator = () => {
  const [height] = useState(() => new Animated.Value(0));
  // Has to stay the same function between renders, as the effect below depends on it and would
  // otherwise start the animation again on each render. The native driver cannot animate height.
  const move = useCallback(
    (isOpen: boolean) =>
      Animated.timing(height, {
        toValue: isOpen ? openHeight : 0,
        duration: expandCollapseAnimationDuration,
        useNativeDriver: false,
      }).start(),
    [height],
  );
  const { isKeyboardVisible } = useKeyboard(
    isIos ? { onKeyboardWillShow: () => move(true), onKeyboardWillHide: () => move(false) } : {},
  );
  useEffect(() => {
    // Only iOS tells before the keyboard moves.
    if (!isIos) move(isKeyboardVisible);
  }, [isKeyboardVisible, move]);
  return <Animated.View style={{ height }} />;
};
