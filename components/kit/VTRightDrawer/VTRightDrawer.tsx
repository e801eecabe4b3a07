// A panel that slides in from the right edge. Its content stays mounted while it is out of sight.
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { hasAnimationThread } from '@/components/theme/animation';
import { Colors } from '@/components/theme/Colors';
import { deviceWidth } from '@/components/theme/metrics';
import { zIndexLevels } from '@/core/config/constants';
import { unreachable } from '@/components/theme/unreachable';

export { useVTRightDrawerContext, VTRightDrawerContext, type VTRightDrawerContextValue } from './VTRightDrawerContext';

export type VTRightDrawerProps = {
  isVisible: boolean;
  onClose: () => void;
  isDismissible?: boolean;
  maxDrawerWidth?: number;
  children?: ReactNode;
};

const slide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, {
    toValue,
    duration: 300,
    easing: Easing.bezier(0.4, 0, 0.2, 1),
    useNativeDriver: hasAnimationThread,
  });

export const VTRightDrawer = ({
  isVisible,
  onClose,
  isDismissible = true,
  maxDrawerWidth = 0.85 * deviceWidth,
  children,
}: VTRightDrawerProps) => {
  const [width, setWidth] = useState(maxDrawerWidth);
  const [isBackdropShown, setIsBackdropShown] = useState(isVisible);
  const [offset] = useState(() => new Animated.Value(isVisible ? 0 : maxDrawerWidth));
  const [opacity] = useState(() => new Animated.Value(isVisible ? 1 : 0));

  // A closed drawer keeps its width until it opens, or its edge would show.
  if (isVisible && width !== maxDrawerWidth) setWidth(maxDrawerWidth);
  if (isVisible && !isBackdropShown) setIsBackdropShown(true);

  useEffect(() => {
    slide(offset, isVisible ? 0 : width).start(({ finished }) => {
      if (finished && !isVisible) setIsBackdropShown(false);
    });
  }, [isVisible, width, offset]);
  useEffect(() => slide(opacity, isVisible ? 1 : 0).start(), [isVisible, opacity]);

  return (
    <>
      {isBackdropShown ? (
        <Pressable
          onPress={isDismissible ? onClose : undefined}
          accessible={false}
          focusable={false}
          style={styles.layer}
          testID="RIGHT_DRAWER_BACKDROP"
        >
          <Animated.View style={[styles.backdrop, { opacity }]} />
        </Pressable>
      ) : null}
      <Animated.View
        {...(isBackdropShown ? null : unreachable)}
        style={[styles.panel, { width, transform: [{ translateX: offset }] }, !isBackdropShown && unreachable.style]}
      >
        {children}
      </Animated.View>
    </>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: zIndexLevels.highest },
  backdrop: { flex: 1, backgroundColor: Colors.backdrop },
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    backgroundColor: Colors.background,
    zIndex: zIndexLevels.highest,
  },
});
