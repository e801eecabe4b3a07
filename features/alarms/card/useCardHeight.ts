import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { alarmTopCardHeight, expandAnimationDelay, initialMinAlarmDetailHeightOnExpand } from './cardSizes';

/** Details that are on screen or still folding away, and the largest that this card has had. */
interface Measured {
  alarmId: number;
  details: number;
  largest: number;
}

const unmeasured = (alarmId: number): Measured => ({
  alarmId,
  details: 0,
  largest: initialMinAlarmDetailHeightOnExpand,
});

/** The height of a card that uncovers its details. A row that is used again for another alarm starts anew. */
export const useCardHeight = (alarmId: number, isExpanded: boolean) => {
  const [kept, setMeasured] = useState(() => unmeasured(alarmId));
  const measured = kept.alarmId === alarmId ? kept : unmeasured(alarmId);
  const isUncovered = isExpanded || measured.details > 0;
  const target = alarmTopCardHeight + (isUncovered ? measured.details || measured.largest : 0);

  const [height] = useState(() => new Animated.Value(target));
  const shownId = useRef(alarmId);
  useEffect(() => {
    if (shownId.current !== alarmId) {
      shownId.current = alarmId;
      height.setValue(target);
      return;
    }
    const move = Animated.timing(height, {
      toValue: target,
      duration: expandCollapseAnimationDuration,
      delay: expandAnimationDelay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [height, target, alarmId]);

  const measure = (details: number) =>
    setMeasured(before => {
      const { largest } = before.alarmId === alarmId ? before : unmeasured(alarmId);
      return { alarmId, details, largest: Math.max(largest, details) };
    });
  return { height, measure };
};
