import { useEffect } from 'react';

// Hands on only a value that held for the whole delay.
export const useDelayedCallback = <Value>(value: Value, callback: (value: Value) => void, delayMs: number): void => {
  useEffect(() => {
    const timer = setTimeout(() => callback(value), delayMs);
    return () => clearTimeout(timer);
  }, [value, callback, delayMs]);
};
