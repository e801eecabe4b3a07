import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { type MovingBarProps, moveMs, placesOnTrack, widthsOnTrack } from './MovingBar.types';

const inputRange = [0, 0.5, 1];

export const MovingBar = ({ style }: MovingBarProps) => {
  const [trackWidth, setTrackWidth] = useState(0);
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(way, { toValue: 1, duration: moveMs, useNativeDriver: true, isInteraction: false });
    const moving = Animated.loop(once);
    moving.start();
    return () => moving.stop();
  }, [way]);
  const transform = [
    { translateX: way.interpolate({ inputRange, outputRange: placesOnTrack.map(place => place * trackWidth) }) },
    { scaleX: way.interpolate({ inputRange, outputRange: [...widthsOnTrack] }) },
  ];
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
      style={[style, { transform }]}
    />
  );
};
