// When the bubble of a long press opens, on which side, and when it goes.
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { deviceHeight } from '@/components/theme/metrics';

export const holdMs = 300;
export const measureDelayMs = 50;
export const leaveDelayMs = 1000;

export type BubbleSide = 'top' | 'bottom';

// Near the top of the screen there is no room above the anchor.
export const sideFor = (anchorTop: number, anchorHeight: number, screenHeight: number): BubbleSide =>
  anchorTop + anchorHeight / 2 < screenHeight / 4 ? 'bottom' : 'top';

export const useBubble = (anchor: RefObject<View | null>, isDisabled: boolean) => {
  const [isOpen, setIsOpen] = useState(false);
  const [side, setSide] = useState<BubbleSide | null>(null);
  const [generation, setGeneration] = useState(0);
  const measuring = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isVisible = isOpen && side !== null && !isDisabled;

  const place = () => {
    clearTimeout(measuring.current);
    measuring.current = setTimeout(() => {
      anchor.current?.measureInWindow((_x, y, _width, height) => setSide(sideFor(y, height, deviceHeight)));
    }, measureDelayMs);
  };
  const open = () => {
    setIsOpen(true);
    place();
  };
  const close = () => {
    clearTimeout(measuring.current);
    clearTimeout(leaving.current);
    if (!isOpen) return;
    setIsOpen(false);
    setSide(null);
    setGeneration(last => last + 1);
  };
  // The timer runs after later drawings, so it must find the close of that time.
  const latestClose = useLatestRef(close);
  const leaveSoon = () => {
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => latestClose.current(), leaveDelayMs);
  };

  useEffect(() => {
    if (isVisible) VTHapticFeedback.soft();
  }, [isVisible]);
  useEffect(
    () => () => {
      clearTimeout(measuring.current);
      clearTimeout(leaving.current);
    },
    [],
  );

  return { isVisible, side, generation, open, close, leaveSoon, followLayout: () => isOpen && place() };
};
