import { useState } from 'react';
import { Animated } from 'react-native';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import type { TurningImageProps } from './TurningImage.types';

export const TurningImage = ({ degrees, style, ...rest }: TurningImageProps) => {
  const [turn] = useState(() => new Animated.Value(degrees));
  useDeepCompareEffect(() => {
    Animated.timing(turn, {
      toValue: degrees,
      duration: expandCollapseAnimationDuration,
      useNativeDriver: true,
    }).start();
  }, [degrees]);
  const rotate = turn.interpolate({ inputRange: [0, 180], outputRange: ['0deg', '180deg'] });
  return <Animated.Image {...rest} style={[{ transform: [{ rotate }] }, style]} />;
};
