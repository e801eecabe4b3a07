import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { alarmTopCardHeight, expandAnimationDelay } from './cardSizes';

/**
 * The animated height of a card that opens. It first opens to the greatest height that its details have had, then
 * follows their measured height. It closes once the details are gone.
 */
export const useCardHeight = (isExpanded: boolean, largestDetails: number, onFolded: () => void) => {
  const [details, setDetails] = useState(0);
  const [largest] = useState(largestDetails);
  const isUncovered = isExpanded || details > 0;
  const target = alarmTopCardHeight + (isUncovered ? details || largest : 0);

  const [height] = useState(() => new Animated.Value(alarmTopCardHeight));
  const tellFolded = useLatestRef(onFolded);
  useEffect(() => {
    const move = Animated.timing(height, {
      toValue: target,
      duration: expandCollapseAnimationDuration,
      delay: expandAnimationDelay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    });
    move.start(({ finished }) => finished && target === alarmTopCardHeight && tellFolded.current());
    return () => move.stop();
  }, [height, target, tellFolded]);

  return { height, measure: setDetails };
};
