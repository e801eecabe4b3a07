// A column of texts that turns under the finger, the wheel of a mouse or a press, and rests on one of them.
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  StyleSheet,
  type ScrollViewInstance,
} from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { rests as tellRest, turns as tellTurn } from './turning';
import { WheelScroll } from './WheelScroll';

type WheelProps = {
  values: readonly string[];
  selected: string;
  // The wheel turns back unless the owner makes the value the selected one.
  onTurn: (value: string) => void;
  height: number;
  width: number;
  // What the wheel fades into.
  backgroundColor?: string;
  label?: string;
};

interface WheelRowProps {
  value: string;
  isSelected: boolean;
  onPress: (value: string) => void;
  label?: string;
}

// A turn changes two of up to sixty rows.
const WheelRow = memo(({ value, isSelected, onPress, label }: WheelRowProps) => (
  <Pressable
    onPress={() => onPress(value)}
    style={styles.row}
    accessibilityRole="button"
    accessibilityLabel={label ? `${label} ${value}` : value}
    accessibilityState={{ selected: isSelected }}
  >
    <VTText
      fontSize="h2"
      fontWeight={isSelected ? 'semiBold' : 'regular'}
      color={isSelected ? Colors.primaryText : Colors.disabledText}
    >
      {value}
    </VTText>
  </Pressable>
));

/** The first and last texts in view fade into what lies behind. */
const Fades = memo(({ height, color }: { height: number; color: string }) => (
  <>
    <LinearGradient pointerEvents="none" colors={[color, `${color}00`]} style={[styles.fade, { top: 0, height }]} />
    <LinearGradient pointerEvents="none" colors={[`${color}00`, color]} style={[styles.fade, { bottom: 0, height }]} />
  </>
));

const rowHeight = 40;
// After the last movement; a browser doesn't say when scrolling ends.
const restMs = 120;

export const Wheel = ({
  values,
  selected,
  onTurn,
  height,
  width,
  backgroundColor = Colors.background,
  label,
}: WheelProps) => {
  const scroll = useRef<ScrollViewInstance>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  const isTurned = useRef(false);
  const offset = useRef(0);
  const isPlaced = useRef(false);
  const [rests, setRests] = useState(0);
  const place = values.indexOf(selected);
  const margin = (height - rowHeight) / 2;

  const align = useCallback(
    (animated: boolean) => {
      isTurned.current = false;
      offset.current = place * rowHeight;
      scroll.current?.scrollTo({ y: place * rowHeight, animated });
    },
    [place],
  );
  useEffect(() => {
    // A new wheel stands on its value at once: it would take back what the user turns while it scrolls there.
    align(isPlaced.current);
    isPlaced.current = true;
    tellRest(scroll);
  }, [align, rests]);
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      tellRest(scroll);
    },
    [],
  );

  const rest = () => {
    if (isHeld.current) return;
    if (offset.current === place * rowHeight) return tellRest(scroll);
    const value = values[Math.round(offset.current / rowHeight)];
    // On a busy phone the wheel may stop while it scrolls to its value by itself: only a turn by the user is a choice.
    if (isTurned.current && value !== undefined && value !== selected) onTurn(value);
    setRests(count => count + 1);
  };
  // The owner may have changed while it turned: its day, for one, when this is an hour.
  const latestRest = useLatestRef(rest);
  const waitForRest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latestRest.current(), restMs);
  };
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
    waitForRest();
  };

  const latestTurn = useLatestRef(onTurn);
  const press = useCallback((value: string) => latestTurn.current(value), [latestTurn]);
  const turn = () => {
    isTurned.current = true;
    tellTurn(scroll);
    waitForRest();
  };
  // A browser doesn't tell of drags.
  const browserTurns = { onWheel: turn, onTouchMove: turn, onKeyDown: turn };

  return (
    <VTView style={{ height, width, flexShrink: 1 }}>
      <VTView pointerEvents="none" style={[styles.window, { top: margin }]} />
      <WheelScroll
        ref={scroll}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        snapToInterval={rowHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => align(false)}
        onContentSizeChange={() => align(false)}
        {...browserTurns}
        onScrollBeginDrag={() => {
          isHeld.current = true;
          turn();
        }}
        onScrollEndDrag={event => {
          isHeld.current = false;
          follow(event);
        }}
        onScroll={follow}
        contentContainerStyle={{ paddingVertical: margin }}
        accessibilityLabel={label}
      >
        {values.map(value => (
          <WheelRow key={value} value={value} isSelected={value === selected} onPress={press} label={label} />
        ))}
      </WheelScroll>
      <Fades height={margin} color={backgroundColor} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    start: 4,
    end: 4,
    height: rowHeight,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.borderGrey,
  },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  fade: { position: 'absolute', start: 0, end: 0 },
});
