// Two fingers zoom its content, one moves it then, and a double tap does either.
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

const most = 6;
const doubleTapZoom = 2.5;
const smooth = { duration: expandCollapseAnimationDuration };

type ZoomViewProps = {
  children: ReactNode;
  style: StyleProp<ViewStyle>;
  onZoomChange: (isZoomed: boolean) => void;
};

export const ZoomView = ({ children, style, onZoomChange }: ZoomViewProps) => {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const [start, setStart] = useState({ scale: 1, x: 0, y: 0 });
  const [isZoomed, setIsZoomed] = useState(false);

  const remember = () => setStart({ scale: scale.get(), x: x.get(), y: y.get() });
  const settle = (nextScale: number) => {
    const isNowZoomed = nextScale > 1;
    if (!isNowZoomed) {
      x.set(withTiming(0, smooth));
      y.set(withTiming(0, smooth));
    }
    setIsZoomed(isNowZoomed);
    onZoomChange(isNowZoomed);
  };

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(remember)
    .onUpdate(event => scale.set(Math.min(most, Math.max(1, start.scale * event.scale))))
    .onEnd(() => settle(scale.get()));
  const move = Gesture.Pan()
    .runOnJS(true)
    .enabled(isZoomed)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      x.set(start.x + translationX);
      y.set(start.y + translationY);
    });
  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .onEnd(() => {
      const next = scale.get() > 1 ? 1 : doubleTapZoom;
      scale.set(withTiming(next, smooth));
      settle(next);
    });

  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return (
    // In a browser the pager under it is turned by the browser's own scrolling.
    <GestureDetector gesture={Gesture.Simultaneous(pinch, move, doubleTap)} touchAction={isZoomed ? 'none' : 'pan-x'}>
      <Animated.View style={[styles.clip, style]}>
        <Animated.View style={[styles.centre, zoomed]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
