// The browser's form: the browser moves the bar by itself, where the toolkit would draw it anew for each frame.
import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { type MovingBarProps, moveMs, placesOnTrack, widthsOnTrack } from './MovingBar.types';

const way = placesOnTrack.map((place, step) => ({
  transform: `translateX(${place * 100}%) scaleX(${widthsOnTrack[step]})`,
}));

export const MovingBar = ({ style }: MovingBarProps) => {
  const bar = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    const element = bar.current as unknown as HTMLElement | null;
    const moving = element?.animate(way, { duration: moveMs, iterations: Infinity, easing: 'ease-in-out' });
    return () => moving?.cancel();
  }, []);
  return <View ref={bar} style={style} />;
};
