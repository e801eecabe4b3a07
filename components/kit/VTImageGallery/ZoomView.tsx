// Two fingers zoom its content, one moves it then, and a double tap does either.
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

const most = 6;
const doubleTapZoom = 2.5;
const smooth = { duration: expandCollapseAnimationDuration };
// Two strokes in quick succession are no double tap.
const tapReach = 30;

type ZoomViewProps = {
  children: ReactNode;
  width: number;
  height: number;
  backgroundColor: string;
  /** Whoever comes back to a picture sees all of it. */
  isShown: boolean;
  onZoomChange: (isZoomed: boolean) => void;
};

/** How far a picture may be moved: its edge never leaves the edge of its place. */
const within = (offset: number, side: number, scale: number): number => {
  const room = (side * (scale - 1)) / 2;
  return Math.min(room, Math.max(-room, offset));
};

export const ZoomView = ({ children, width, height, backgroundColor, isShown, onZoomChange }: ZoomViewProps) => {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const startScale = useSharedValue(1);
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  const [isZoomed, setIsZoomed] = useState(false);

  const moveTo = (nextX: number, nextY: number) => {
    x.set(within(nextX, width, scale.get()));
    y.set(within(nextY, height, scale.get()));
  };
  const settle = (nextScale: number) => {
    const isNowZoomed = nextScale > 1;
    if (!isNowZoomed) {
      x.set(withTiming(0, smooth));
      y.set(withTiming(0, smooth));
    }
    setIsZoomed(isNowZoomed);
    onZoomChange(isNowZoomed);
  };
  const reset = useLatestRef(() => {
    if (!isZoomed) return;
    scale.set(1);
    settle(1);
  });
  // A turned phone has another place for the picture.
  useEffect(() => reset.current(), [reset, isShown, width]);

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(() => startScale.set(scale.get()))
    .onUpdate(event => {
      scale.set(Math.min(most, Math.max(1, startScale.get() * event.scale)));
      moveTo(x.get(), y.get());
    })
    .onEnd(() => settle(scale.get()));
  const move = Gesture.Pan()
    .runOnJS(true)
    .enabled(isZoomed)
    .onStart(() => {
      startX.set(x.get());
      startY.set(y.get());
    })
    .onUpdate(event => moveTo(startX.get() + event.translationX, startY.get() + event.translationY));
  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .maxDistance(tapReach)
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
      <Animated.View style={[styles.clip, { width, height, backgroundColor }]}>
        <Animated.View style={[styles.centre, zoomed]}>{children}</Animated.View>
      </Animated.View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
