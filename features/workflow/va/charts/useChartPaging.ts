// How the charts lie on the screen: one column upright, one page each on the side.
import { type RefObject, useEffect, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions, type ViewStyle, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import { waitTillKeyboardShow } from '@/components/hooks/waitTillKeyboard';
import { isTablet } from '@/components/theme/metrics';

const useSingleChartStyle = (headerHeight: number): ViewStyle => {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  if (useOrientation() === 'PORTRAIT') return { minHeight: Math.max(0.16 * height, isTablet ? 450 : 340) };
  const taken = isTablet ? headerHeight + bottom : 0;
  return { height: height - taken, paddingBottom: Math.max(0, bottom - (isTablet ? 10 : 5)) };
};

/** The field that is being filled in must stay above the keyboard. */
const useKeyboardRoom = (list: RefObject<ScrollViewInstance | null>) => {
  const isPortrait = useOrientation() === 'PORTRAIT';
  const { keyboardHeight } = useKeyboard();
  const { isOpen } = useVTRightDrawerContext();
  const latest = useLatestRef(isPortrait && !isOpen);
  useEffect(() => {
    if (keyboardHeight === 0 || !latest.current) return;
    waitTillKeyboardShow()
      .catch(() => console.warn('Failed to wait for keyboard to show'))
      .finally(() => list.current?.scrollToEnd());
  }, [keyboardHeight, latest, list]);
  return isPortrait ? keyboardHeight : 0;
};

export const useChartPaging = (list: RefObject<ScrollViewInstance | null>) => {
  const [headerHeight, setHeaderHeight] = useState(0);
  const { left, right, bottom } = useSafeAreaInsets();
  const orientation = useOrientation();
  useEffect(() => list.current?.scrollTo({ y: 0, animated: false }), [list, left, right, bottom, orientation]);
  return {
    singleChartStyle: useSingleChartStyle(headerHeight),
    keyboardRoom: useKeyboardRoom(list),
    onHeaderLayout: (event: LayoutChangeEvent) => setHeaderHeight(event.nativeEvent.layout.height),
  };
};
