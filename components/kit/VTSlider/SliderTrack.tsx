// The slider itself: a thumb on a track, moved by finger, mouse or a screen reader.
import { useRef } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { valueAt } from './sliderValue';

export type SliderTrackProps = {
  minimumValue: number;
  maximumValue: number;
  step: number;
  value: number;
  // One value a thumb.
  onValueChange: (values: number[]) => void;
  onSlidingStart?: (values: number[]) => void;
  onSlidingComplete?: (values: number[]) => void;
  testID?: string;
};

const thumbSize = 16;

export const SliderTrack = (props: SliderTrackProps) => {
  const { minimumValue: min, maximumValue: max, step, value, onValueChange, testID } = props;
  const width = useRef(0);
  const latest = useRef(value);
  const share = max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0;

  const move = (next: number) => {
    if (next === latest.current) return;
    latest.current = next;
    onValueChange([next]);
  };
  const moveTo = (x: number) => move(valueAt((x - thumbSize / 2) / Math.max(1, width.current - thumbSize), { min, max, step }));

  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(() => {
      latest.current = value;
      props.onSlidingStart?.([value]);
    })
    .onUpdate(({ x }) => moveTo(x))
    .onEnd(() => props.onSlidingComplete?.([latest.current]));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(({ x }) => {
      latest.current = value;
      moveTo(x);
    });

  const stepBy = ({ nativeEvent }: AccessibilityActionEvent) => {
    const by = (step || (max - min) / 10) * (nativeEvent.actionName === 'increment' ? 1 : -1);
    latest.current = value;
    move(valueAt((value + by - min) / (max - min), { min, max, step }));
  };

  return (
    <GestureDetector gesture={Gesture.Exclusive(pan, tap)}>
      <View
        style={styles.area}
        onLayout={({ nativeEvent }) => (width.current = nativeEvent.layout.width)}
        testID={testID}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={testID}
        accessibilityValue={{ min, max, now: value }}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={stepBy}
      >
        <VTView style={styles.track}>
          <VTView style={[styles.filled, { width: `${share * 100}%` }]} />
        </VTView>
        <VTView pointerEvents="none" style={styles.thumbPlace}>
          <VTView style={[styles.thumb, { start: `${share * 100}%` }]} />
        </VTView>
      </View>
    </GestureDetector>
  );
};

const styles = StyleSheet.create({
  area: { flex: 1, height: 44, justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, marginHorizontal: thumbSize / 2, backgroundColor: Colors.borderGrey, overflow: 'hidden' },
  filled: { height: 4, backgroundColor: Colors.tertiary },
  // As wide as the thumb's way, so that its share of it is the value's.
  thumbPlace: { position: 'absolute', start: 0, end: thumbSize, height: thumbSize },
  thumb: { position: 'absolute', width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2, backgroundColor: Colors.secondary },
});
