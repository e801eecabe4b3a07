// The browser's form: there a list can't be pulled by itself, so this control follows the finger.
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { Colors } from '@/components/theme/Colors';
import { useIsAppSpinnerTurning } from '@/core/feedback/appSpinner';

export type VTRefreshControlProps = RefreshControlProps & { children?: ReactNode };

const enoughToRefresh = 80;
const lowest = 110;

/** Whether anything under the finger is scrolled down: then the pull only scrolls it back. */
const isScrolled = (touched: Element | null, frame: Element | null): boolean =>
  touched !== null && touched !== frame && (touched.scrollTop > 0 || isScrolled(touched.parentElement, frame));

const usePull = (refresh?: () => void) => {
  const startY = useRef<number>(undefined);
  const [way, setWay] = useState(0);
  // Kept beside the state: a quick finger is lifted before its last movement has been drawn.
  const latestWay = useRef(0);
  const pullTo = (next: number) => {
    latestWay.current = next;
    setWay(next);
  };
  return {
    way,
    start: ({ nativeEvent, currentTarget, target }: GestureResponderEvent) => {
      const canPull = !isScrolled(target as unknown as Element, currentTarget as unknown as Element);
      startY.current = canPull ? nativeEvent.touches[0]?.pageY : undefined;
    },
    move: ({ nativeEvent }: GestureResponderEvent) => {
      const touch = nativeEvent.touches[0];
      if (startY.current !== undefined && touch) pullTo(Math.min(Math.max(touch.pageY - startY.current, 0), lowest));
    },
    end: () => {
      if (latestWay.current >= enoughToRefresh) refresh?.();
      pullTo(0);
    },
  };
};

export const VTRefreshControl = ({ refreshing, onRefresh, children, style }: VTRefreshControlProps) => {
  const { way, start, move, end } = usePull(refreshing ? undefined : onRefresh);
  const isOneTooMany = useIsAppSpinnerTurning();
  const isShown = (refreshing && !isOneTooMany) || way > 0;
  // Else the same pull makes the browser load the whole app again.
  useEffect(() => {
    document.documentElement.style.overscrollBehaviorY = 'none';
  }, []);
  return (
    <View style={style} onTouchStart={start} onTouchMove={move} onTouchEnd={end} onTouchCancel={end}>
      {children}
      {isShown ? (
        <View
          style={[styles.bubble, { top: refreshing ? 16 : way - 44, opacity: refreshing ? 1 : way / enoughToRefresh }]}
          pointerEvents="none"
          testID="REFRESHING"
        >
          <VTSpinner size={20} />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    alignSelf: 'center',
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.background,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
