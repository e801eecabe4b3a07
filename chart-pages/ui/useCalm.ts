import { useEffect, useRef, useState } from 'preact/hooks';

/** Follows a value at most once per pause, so that a burst of readings costs one drawing. */
export const useCalm = <Value>(value: Value, pauseMs: number): Value => {
  const [calm, setCalm] = useState(value);
  const last = useRef(0);
  useEffect(() => {
    const wait = Math.max(0, last.current + pauseMs - performance.now());
    const timer = setTimeout(() => {
      last.current = performance.now();
      setCalm(() => value);
    }, wait);
    return () => clearTimeout(timer);
  }, [value, pauseMs]);
  return calm;
};
