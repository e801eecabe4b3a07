import { useEffect, useState } from 'react';
import { Animated, Easing, type ImageStyle } from 'react-native';
import { randomKey, type SpinningImageProps, turnMs } from './types';

export type { SpinningImageProps } from './types';

export const SpinningImage = ({ imageSource, imageStyle, applyRandomKey }: SpinningImageProps) => {
  const [turn] = useState(() => new Animated.Value(0));
  const key = applyRandomKey ? randomKey() : undefined;
  useEffect(() => {
    turn.setValue(0);
    const animation = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: turnMs, easing: Easing.linear, useNativeDriver: true }),
    );
    animation.start();
    return () => animation.stop();
  }, [key, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.Image key={key} source={imageSource} style={[imageStyle as ImageStyle, { transform: [{ rotate }] }]} />
  );
};
