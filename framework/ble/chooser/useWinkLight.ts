/*
 * Counts ticks in state and derives from them whether the light runs and which of two colours it
 * shows. A new start begins the count again, and unmounting clears the timer.
 */
import { useEffect, useRef, useState } from 'react';
import { Colors } from '@/components/theme/Colors';

const blinkMs = 500;
const blinks = 12;

/** Blinks like the sensor's own light while that one may still do so. */
export const useWinkLight = () => {
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const [tick, setTick] = useState<number>();
  const stop = () => clearInterval(timer.current);
  useEffect(() => stop, []);

  const start = () => {
    stop();
    let count = 0;
    setTick(0);
    timer.current = setInterval(() => {
      count += 1;
      // Ticks 0 to 11 alternate blue and red for six seconds; the twelfth sets undefined, which
      // turns `isRunning` off.
      setTick(count < blinks ? count : undefined);
      if (count === blinks) stop();
    }, blinkMs);
  };
  return { isRunning: tick !== undefined, colour: (tick ?? 0) % 2 === 0 ? Colors.winkBlue : Colors.winkRed, start };
};
