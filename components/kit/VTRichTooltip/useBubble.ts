// When the bubble of a long press opens and when it goes.
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTHapticFeedback } from '@/components/theme/haptics';
import type { Box } from './place';

export const holdMs = 300;
const measureDelayMs = 50;
const leaveDelayMs = 1000;

export const useBubble = (anchor: RefObject<ViewInstance | null>, isDisabled: boolean) => {
  const [isOpen, setIsOpen] = useState(false);
  const [anchorBox, setAnchorBox] = useState<Box | null>(null);
  const measuring = useRef<ReturnType<typeof setTimeout>>(undefined);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shownAt = isOpen && !isDisabled ? anchorBox : null;
  const isVisible = shownAt !== null;

  const place = () => {
    clearTimeout(measuring.current);
    measuring.current = setTimeout(() => {
      anchor.current?.measureInWindow((x, y, width, height) => setAnchorBox({ x, y, width, height }));
    }, measureDelayMs);
  };
  const open = () => {
    setIsOpen(true);
    place();
  };
  const close = () => {
    clearTimeout(measuring.current);
    clearTimeout(leaving.current);
    setIsOpen(false);
    setAnchorBox(null);
  };
  const leaveSoon = () => {
    clearTimeout(leaving.current);
    leaving.current = setTimeout(close, leaveDelayMs);
  };
  const stop = useLatestRef(() => {
    clearTimeout(measuring.current);
    clearTimeout(leaving.current);
  });

  useEffect(() => {
    if (isVisible) VTHapticFeedback.soft();
  }, [isVisible]);
  useEffect(() => () => stop.current(), [stop]);

  return { shownAt, open, close, leaveSoon, followLayout: () => isOpen && place() };
};
