// The line from a group's picture to the last of its options, with a dot beside each.
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { menuHeight, optionHeight, pictureStart, pictureWidth } from '@/components/kit/SidebarItem/sidebarMetrics';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration, zIndexLevels } from '@/core/config/constants';

export type SidebarTimelineProps = { optionCount: number; isExpanded: boolean; iconHeight: number };

const lineWidth = 2;
const dotSize = 7;

export const SidebarTimeline = ({ optionCount, isExpanded, iconHeight }: SidebarTimelineProps) => {
  const [openness] = useState(() => new Animated.Value(isExpanded ? 1 : 0));
  useEffect(() => {
    // Heights can't be moved on the phone's animation thread.
    const move = { toValue: isExpanded ? 1 : 0, duration: expandCollapseAnimationDuration, useNativeDriver: false };
    Animated.timing(openness, { ...move, easing: Easing.in(Easing.ease) }).start();
  }, [isExpanded, openness]);

  const belowPicture = (menuHeight - iconHeight) / 2;
  const height = belowPicture + optionHeight * optionCount - 33;
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.line, { top: (menuHeight + iconHeight) / 2, opacity: openness, height: Animated.multiply(openness, height) }]}
    >
      {Array.from({ length: optionCount }, (_, index) => (
        <Animated.View
          key={index}
          style={[styles.dot, { top: belowPicture + 9.5 + optionHeight * index, transform: [{ scale: openness }] }]}
        />
      ))}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    start: pictureStart + pictureWidth / 2 - lineWidth / 2,
    width: lineWidth,
    backgroundColor: Colors.background,
    zIndex: zIndexLevels.middle,
  },
  dot: {
    position: 'absolute',
    start: (lineWidth - dotSize) / 2,
    width: dotSize,
    height: dotSize,
    borderRadius: dotSize / 2,
    backgroundColor: Colors.background,
  },
});
