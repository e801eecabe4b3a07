import { memo, useEffect, useState } from 'react';
import { Animated, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { hasAnimationThread } from '@/components/theme/animation';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

export type VTExpandCollapseArrowProps = {
  state?: 'expanded' | 'collapsed' | 'right';
  type?: 'caret' | 'circle';
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

const degrees = { expanded: 0, right: 90, collapsed: 180 };
const degreesOf = (state: VTExpandCollapseArrowProps['state']) => (state && Object.hasOwn(degrees, state) ? degrees[state] : degrees.collapsed);

const Arrow = ({ state, type, style, testID }: VTExpandCollapseArrowProps) => {
  const target = degreesOf(state);
  const [turn] = useState(() => new Animated.Value(target));
  useEffect(() => {
    Animated.timing(turn, { toValue: target, duration: expandCollapseAnimationDuration, useNativeDriver: hasAnimationThread }).start();
  }, [target, turn]);

  const rotate = turn.interpolate({ inputRange: [0, 180], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.Image
      source={type === 'caret' ? pictures.caret_up : pictures.expand_arrow_circle}
      style={[type === 'caret' ? styles.caret : styles.circle, { transform: [{ rotate }] }, style]}
      testID={testID}
      aria-label={testID}
    />
  );
};

// Long lists are full of these: only a new state or look draws one again.
export const VTExpandCollapseArrow = memo(Arrow, (before, after) => before.state === after.state && before.style === after.style);

const styles = StyleSheet.create({
  caret: { width: 9, height: 9, resizeMode: 'contain' },
  circle: { width: 22, height: 22, resizeMode: 'contain' },
});
