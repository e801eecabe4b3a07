// The slider itself: a thumb on a track, moved by finger, mouse or a screen reader.
import { useRef } from 'react';
import { type AccessibilityActionEvent, type GestureResponderEvent, StyleSheet, View } from 'react-native';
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
const yes = () => true;
const no = () => false;

export const SliderTrack = (props: SliderTrackProps) => {
  const { minimumValue: min, maximumValue: max, step, value, onValueChange, testID } = props;
  const width = useRef(0);
  // Moves may come faster than the owner's next drawing.
  const latest = useRef(value);
  const share = max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0;

  const moveTo = (nextShare: number) => {
    const next = valueAt(nextShare, { min, max, step });
    if (next === latest.current) return;
    latest.current = next;
    onValueChange([next]);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    moveTo((nativeEvent.locationX - thumbSize / 2) / Math.max(1, width.current - thumbSize));
  const start = (event: GestureResponderEvent) => {
    latest.current = value;
    props.onSlidingStart?.([value]);
    follow(event);
  };
  const end = () => props.onSlidingComplete?.([latest.current]);

  const stepBy = ({ nativeEvent }: AccessibilityActionEvent) => {
    const by = step > 0 ? step / (max - min) : 0.1;
    latest.current = value;
    moveTo(nativeEvent.actionName === 'increment' ? share + by : share - by);
  };

  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onStartShouldSetResponder={yes}
      onMoveShouldSetResponder={yes}
      onResponderTerminationRequest={no}
      onResponderGrant={start}
      onResponderMove={follow}
      onResponderRelease={end}
      onResponderTerminate={end}
      testID={testID}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={testID}
      accessibilityValue={{ min, max, now: value }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={stepBy}
    >
      <VTView pointerEvents="none" style={styles.track}>
        <VTView style={[styles.filled, { width: `${share * 100}%` }]} />
      </VTView>
      <VTView pointerEvents="none" style={styles.thumbWay}>
        <VTView style={[styles.thumb, { start: `${share * 100}%` }]} />
      </VTView>
    </View>
  );
};

const styles = StyleSheet.create({
  area: { flex: 1, height: 44, justifyContent: 'center' },
  track: {
    height: 4,
    borderRadius: 2,
    marginHorizontal: thumbSize / 2,
    backgroundColor: Colors.borderGrey,
    overflow: 'hidden',
  },
  filled: { height: 4, backgroundColor: Colors.tertiary },
  // Shorter than the track by the thumb's own width, or the thumb would leave the track at the highest value.
  thumbWay: { position: 'absolute', start: 0, end: thumbSize, height: thumbSize },
  thumb: {
    position: 'absolute',
    width: thumbSize,
    height: thumbSize,
    borderRadius: thumbSize / 2,
    backgroundColor: Colors.secondary,
  },
});
