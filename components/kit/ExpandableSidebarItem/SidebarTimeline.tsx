// The line from a group's picture to the last of its options, with a dot beside each.
import { Animated, StyleSheet } from 'react-native';
import { menuHeight, optionHeight, pictureStart, pictureWidth } from '@/components/kit/SidebarItem/sidebarMetrics';
import { Colors } from '@/components/theme/Colors';
import { zIndexLevels } from '@/core/config/constants';

type SidebarTimelineProps = { optionCount: number; openness: Animated.Value; iconHeight: number };

const lineWidth = 2;
/**
 * Wider than the line on purpose: a dot starts at (2 - 7) / 2 = -2.5, which centres it on the
 * line.
 */
const dotSize = 7;

/**
 * Length, opacity and the size of the dots all follow openness, so the line grows out of the
 * picture as the group opens.
 */
export const SidebarTimeline = ({ optionCount, openness, iconHeight }: SidebarTimelineProps) => {
  // The space between the centred picture and the header's lower edge: a header of 60 with a
  // picture of 20 would leave 20.
  const belowPicture = (menuHeight - iconHeight) / 2;
  // With that space of 20 and three options of 40, the line would be 20 + 120 - 33 = 107 long.
  const height = belowPicture + optionHeight * optionCount - 33;
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.line,
        { top: (menuHeight + iconHeight) / 2, opacity: openness, height: Animated.multiply(openness, height) },
      ]}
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
