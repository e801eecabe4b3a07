import { useEffect, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { hasAnimationThread } from '@/components/theme/animation';

export type SpinningImageProps = {
  imageSource: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  // Makes the image anew at each drawing.
  applyRandomKey?: boolean;
};

const turnMs = 1000;
const randomKey = () => Math.random().toString(36).slice(2, 7);

export const SpinningImage = ({ imageSource, imageStyle, applyRandomKey }: SpinningImageProps) => {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    turn.setValue(0);
    const animation = Animated.loop(Animated.timing(turn, { toValue: 1, duration: turnMs, easing: Easing.linear, useNativeDriver: hasAnimationThread }));
    animation.start();
    return () => animation.stop();
  });
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.Image key={applyRandomKey ? randomKey() : undefined} source={imageSource} style={[imageStyle as ImageStyle, { transform: [{ rotate }] }]} />;
};
