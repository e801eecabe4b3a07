/*
 * Turns React Native's responder events into a running offset and one final distance. The state
 * exists only between grant and release or termination, so the offset falls back to zero
 * afterwards.
 */
import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

interface Distance {
  x: number;
  y: number;
}

const still: Distance = { x: 0, y: 0 };

/**
 * Page coordinates don't shift when the dragged view itself moves under the finger.
 */
const placeOf = ({ nativeEvent }: GestureResponderEvent): Distance => ({ x: nativeEvent.pageX, y: nativeEvent.pageY });

const between = (from: Distance, to: Distance): Distance => ({ x: to.x - from.x, y: to.y - from.y });

/** How far a finger or the mouse has moved something, and a call when it is let go. */
export const useDrag = (onDrop: (by: Distance) => void) => {
  const [drag, setDrag] = useState<{ from: Distance; by: Distance }>();
  const handlers = {
    onStartShouldSetResponder: () => true,
    // Refuses to hand a running drag to another view that asks for it.
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => setDrag({ from: placeOf(event), by: still }),
    onResponderMove: (event: GestureResponderEvent) => {
      const to = placeOf(event);
      setDrag(last => last && { ...last, by: between(last.from, to) });
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      setDrag(undefined);
      // Measured from the release event itself, so the last move needn't have been rendered. A
      // plain tap gives zero and drops nothing.
      const by = drag ? between(drag.from, placeOf(event)) : still;
      if (by.x !== 0 || by.y !== 0) onDrop(by);
    },
    onResponderTerminate: () => setDrag(undefined),
  };
  return { offset: drag?.by ?? still, handlers };
};
